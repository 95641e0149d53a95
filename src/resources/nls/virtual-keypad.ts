/*
 * Names for a virtual keypad's special keys, and the text that opens it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-keypad", {
  openKeyboard: "Open Virtual Keypad",
  delete: "Delete",
  tab: "Tab",
  capsLock: "Caps Lock",
  return: "Return",
  shift: "Shift",
  space: "Space",
  enter: "Enter",
});
