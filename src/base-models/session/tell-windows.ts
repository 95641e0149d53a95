/** Sends a message to the browser's other windows. They receive it as a `storage` event; nothing stays in the storage. */
export function tellWindows(key: string, value = "1"): void {
  localStorage.setItem(key, value);
  localStorage.removeItem(key);
}
