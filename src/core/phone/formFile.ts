import { File } from 'expo-file-system';

/** A file of the phone as a part of a form. */
export async function readFormFile(path: string, name: string, type: string): Promise<Blob> {
  const file = new File(path);
  // The platform's `fetch` takes whatever has these three, and reads it only when it sends the form.
  return { name, type, bytes: () => file.bytes() } as unknown as Blob;
}
