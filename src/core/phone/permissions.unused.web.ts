export const checkAndRequestPermissionForWrite = async (): Promise<boolean> => true;
