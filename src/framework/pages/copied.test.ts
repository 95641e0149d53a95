/*
 * Selects a formatted amount and sends a copy event through the listener that `./copied` adds on
 * import.
 */
import { expect, test } from "vitest";
import { format } from "@/base-models/formatters";
import "./copied";

test("an amount is copied without the invisible direction marks around it", () => {
  document.dir = "rtl";
  document.body.textContent = format("{amount}", { amount: "₹ 500" });
  document.dir = "";
  const copy = () => {
    const event = new ClipboardEvent("copy", { clipboardData: new DataTransfer(), bubbles: true, cancelable: true });
    document.body.dispatchEvent(event);
    // An event made by a script copies nothing itself, so this text can only come from the
    // listener.
    return event.clipboardData!.getData("text/plain");
  };
  getSelection()!.selectAllChildren(document.body);
  expect(copy()).toBe("₹\u00a0500");
});
