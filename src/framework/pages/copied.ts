import { withoutDirections } from "@/base-models/closed-text";

// A number or an amount is copied without the signs that keep it in its place in a page from right to left.
addEventListener("copy", (event) => {
  const text = String(getSelection());
  const plain = withoutDirections(text);
  if (plain === text || event.defaultPrevented) return;
  event.clipboardData?.setData("text/plain", plain);
  event.preventDefault();
});
