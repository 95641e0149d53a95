import { escapedText } from "@/base-models/character-encoding";
import { lazyComponent } from "@/framework/component";

export interface MarkupProps {
  html: string;
  className?: string;
}

const SafeMarkup = lazyComponent(() => import("./safe-markup"));

/** A text from a server or a template that may hold markup. Most hold none, and need nothing that makes it safe. */
export const Markup = ({ html, className }: MarkupProps) =>
  /[<&]/.test(html) ? <SafeMarkup html={escapedText(html)} className={className} /> : <div className={className}>{html}</div>;
