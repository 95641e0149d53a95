import DOMPurify, { type Config } from "dompurify";
import { useMemo } from "react";
import type { MarkupProps } from "./markup";
import styles from "./safe-markup.module.css";

const purifier = DOMPurify(window);

// What is written outside the app may link to other pages, never take this one's place: neither by a link, be it in a text or on a map, nor by
// the app's own styles, of which some cover the page. Its pictures come along with it: an address would be asked for in the user's name.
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

/** Markup that comes from a server or a template: the only place that shows any, and only what can do no harm. */
export default function SafeMarkup({ html, className = "" }: MarkupProps) {
  const safe = useMemo(() => ({ __html: purifier.sanitize(html, rules) }), [html]);
  if (!purifier.isSupported) return <div className={className}>{html}</div>;
  // biome-ignore lint/security/noDangerouslySetInnerHtml: it has just been made safe
  return <div className={`${styles.markup} ${className}`} dangerouslySetInnerHTML={safe} />;
}
