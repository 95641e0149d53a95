import { escapedText } from "@/base-models/character-encoding";
import { lazyComponent } from "@/framework/component";

export interface MarkupProps {
  html: string;
  className?: string;
}

const SafeMarkup = lazyComponent(() => import("./safe-markup"));

/** Shows a text from a server or a template that may contain HTML. The code that makes HTML safe is loaded only if there is any. */
export const Markup = ({ html, className }: MarkupProps) =>
  /[<&]/.test(html) ? <SafeMarkup html={escapedText(html)} className={className} /> : <div className={className}>{html}</div>;
