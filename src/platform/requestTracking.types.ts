type TrackingAnswer = 'granted' | 'denied' | 'unavailable';
export type RequestTracking = () => Promise<TrackingAnswer>;
