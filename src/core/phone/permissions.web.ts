/** A browser asks by itself when a feature is first used. */
const granted = async (): Promise<boolean> => true;

export const checkBluetoothPermission = granted;
export const checkCameraPermission = granted;
export const checkExactPosition = granted;
export const checkWifiPermission = granted;
export const checkAndRequestPermissionForBluetooth = granted;
export const checkAndRequestPermissionForCamera = granted;
export const checkAndRequestPermissionForTakePhoto = granted;
export const checkAndRequestPermissionForGallery = granted;
export const checkAndRequestPermissionForLocation = granted;
export const checkAndRequestPermissionForWifi = granted;
export const checkAndRequestPermissionForCall = granted;

/** Browsers receive no push notifications, so there is nothing to ask for. */
export const checkAndRequestPermissionNotifications = async (): Promise<void> => {};

export async function checkLocationPermission(): Promise<boolean> {
  const permission = await navigator.permissions?.query({ name: 'geolocation' });
  return permission?.state === 'granted';
}

export const requestPermissionForNotifications = async (): Promise<void> => {};
