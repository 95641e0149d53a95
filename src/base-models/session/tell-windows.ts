/** Lets the browser's other windows hear of something, by the event "storage". Nothing of it is kept. */
export function tellWindows(key: string, value = "1"): void {
  localStorage.setItem(key, value);
  localStorage.removeItem(key);
}
