import { withoutDirections } from "@/base-models/closed-text";

// Removes the invisible direction marks from copied text. They only keep numbers and amounts in order on a right-to-left page.
addEventListener("copy", (event) => {
  const text = String(getSelection());
  const plain = withoutDirections(text);
  if (plain === text || event.defaultPrevented) return;
  event.clipboardData?.setData("text/plain", plain);
  event.preventDefault();
});
