import DOMPurify from "dompurify";
import { useMemo } from "react";
import type { MarkupProps } from "./markup";
import styles from "./safe-markup.module.css";

const purifier = DOMPurify(window);

// What is written outside the app may link to other pages, never take this one's place: neither by a link, be it in a drawing or on a map,
// nor by the app's own styles, of which some cover the page.
purifier.addHook("afterSanitizeAttributes", (element) => {
  if (!element.hasAttribute("href") && !element.hasAttribute("xlink:href")) return;
  element.setAttribute("target", "_blank");
  element.setAttribute("rel", "noopener noreferrer");
});

/** Markup that comes from a server or a template: the only place that shows any, and only what can do no harm. */
export default function SafeMarkup({ html, className = "" }: MarkupProps) {
  const safe = useMemo(
    () => ({ __html: purifier.sanitize(html, { FORBID_TAGS: ["style", "form", "input", "button"], FORBID_ATTR: ["style", "class"] }) }),
    [html],
  );
  if (!purifier.isSupported) return <div className={className}>{html}</div>;
  // biome-ignore lint/security/noDangerouslySetInnerHtml: it has just been made safe
  return <div className={`${styles.markup} ${className}`} dangerouslySetInnerHTML={safe} />;
}
