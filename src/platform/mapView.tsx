import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import type { MapViewProps } from './mapView.types';

/** Keeps the map's logo and buttons away from the edges. */
const trackingPadding = { top: 20, right: 20, bottom: 20, left: 20 };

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
      mapType={props.isTracking ? 'terrain' : 'standard'}
      cacheEnabled={false}
      loadingEnabled={props.isTracking ?? false}
      initialRegion={props.initialRegion}
      maxZoomLevel={props.maxZoom}
      mapPadding={props.isTracking ? trackingPadding : { top: 0, right: 0, bottom: props.bottomPadding ?? 0, left: 0 }}
      showsMyLocationButton={false}
      showsUserLocation={props.ownPositionTitle !== undefined}
      userLocationAnnotationTitle={props.ownPositionTitle}
      userLocationCalloutEnabled
      onMapReady={props.onReady}
      onPress={props.onPress}
      onPanDrag={props.onDrag}
      onRegionChangeComplete={props.onRegionChangeComplete}
    >
      {props.markers?.map(({ key, view, title, anchor, latitude, longitude }) => (
        <Marker key={key} title={title} coordinate={{ latitude, longitude }} anchor={anchor}>
          {view}
        </Marker>
      ))}
      {props.line && (
        <Polyline
          geodesic
          coordinates={props.line.points}
          strokeColor={props.line.color}
          strokeColors={props.line.colors}
          strokeWidth={props.line.width}
        />
      )}
    </NativeMap>
  );
};
