import { File } from 'expo-file-system';

/** Reads a file of the phone so that it can be sent in a form. */
export async function readFormFile(path: string, name: string, type: string): Promise<Blob> {
  const file = new File(path);
  // `fetch` accepts any object with these three fields, and reads the file only when it sends the form.
  return { name, type, bytes: () => file.bytes() } as unknown as Blob;
}
