import DOMPurify, { type Config } from "dompurify";
import { useMemo } from "react";
import type { MarkupProps } from "./markup";
import styles from "./safe-markup.module.css";

const purifier = DOMPurify(window);

// Text from outside the app may link to other pages, but must not replace or cover this one: neither by a link, in a text or on an image
// map, nor by the app's own styles. Pictures have to be embedded, as any other address would be requested in the user's name.
purifier.addHook("afterSanitizeAttributes", (element) => {
  for (const source of ["src", "srcset", "poster", "background"])
    if (!/^data:image\//i.test(element.getAttribute(source) ?? "")) element.removeAttribute(source);
  if (!element.hasAttribute("href")) return;
  element.setAttribute("target", "_blank");
  element.setAttribute("rel", "noopener noreferrer");
});

const rules: Config = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: ["style", "form", "input", "button", "select", "textarea", "label", "dialog"],
  FORBID_ATTR: ["style", "class", "popover"],
};

/** Shows HTML from a server or a template, without anything harmful. This is the only place in the app that shows such HTML. */
export default function SafeMarkup({ html, className = "" }: MarkupProps) {
  const safe = useMemo(() => ({ __html: purifier.sanitize(html, rules) }), [html]);
  if (!purifier.isSupported) return <div className={className}>{html}</div>;
  // biome-ignore lint/security/noDangerouslySetInnerHtml: it has just been made safe
  return <div className={`${styles.markup} ${className}`} dangerouslySetInnerHTML={safe} />;
}
