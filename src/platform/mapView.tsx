import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './mapView.types';

export const MapView = ({ ref, ...props }: MapViewProps) => {
  const map = useRef<NativeMap>(null);
  useImperativeHandle(ref, () => ({
    animateToRegion: (region, duration) => map.current?.animateToRegion(region, duration),
    fitToCoordinates: (points, edgePadding) => map.current?.fitToCoordinates(points, { edgePadding, animated: true }),
  }));
  return (
    <NativeMap
      ref={map}
      style={StyleSheet.absoluteFill}
      provider={PROVIDER_GOOGLE}
      mapType="standard"
      cacheEnabled={false}
      loadingEnabled={false}
      initialRegion={props.initialRegion}
      maxZoomLevel={props.maxZoom}
      mapPadding={{ top: 0, right: 0, bottom: props.bottomPadding ?? 0, left: 0 }}
      showsMyLocationButton={false}
      showsUserLocation={props.ownPositionTitle !== undefined}
      userLocationAnnotationTitle={props.ownPositionTitle}
      userLocationCalloutEnabled
      onMapReady={props.onReady}
      onPress={props.onPress}
      onPanDrag={props.onDrag}
      onRegionChangeComplete={props.onRegionChangeComplete}
    >
      {props.markers?.map(({ key, view, anchor, latitude, longitude }) => (
        <Marker key={key} coordinate={{ latitude, longitude }} anchor={anchor}>
          {view}
        </Marker>
      ))}
      {props.line && (
        <Polyline
          geodesic
          coordinates={props.line.points}
          strokeColor={props.line.color}
          strokeWidth={props.line.width}
        />
      )}
    </NativeMap>
  );
};
