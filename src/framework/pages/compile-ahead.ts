/** How long the frame stays: the browser keeps what was compiled a moment after it ran. */
const kept = 5000;

/**
 * A browser keeps a script's compiled form when a second page runs it, which holds that page up. Here a hidden frame is the second one,
 * while the user types, and the signed-in page finds all compiled that the two have in common.
 */
export function compileAhead(): void {
  if (!HTMLScriptElement.supports?.("speculationrules")) return; // other browsers go about it in other ways
  const scripts = document.querySelectorAll<HTMLLinkElement>("link[rel=modulepreload]");
  const frame = document.createElement("iframe");
  frame.hidden = true;
  frame.srcdoc = Array.from(scripts, ({ href }) => `<script type="module" src="${href}"></script>`).join("");
  frame.onload = () => setTimeout(() => frame.remove(), kept);
  document.body.append(frame);
}
