export async function readFormFile(path: string, name: string, type: string): Promise<Blob> {
  const content = await (await fetch(path)).blob();
  return new File([content], name, { type });
}
