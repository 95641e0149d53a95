import { Skeleton } from "@mantine/core";
import { lazyComponent } from "@/framework/component";
import type { FieldProps } from "../fields/field-state";

export interface TextEditorProps extends FieldProps<string> {
  /** The room for the text, as a length of style sheets. */
  height?: string;
}

/** A text with headings, lists and links. Its value is markup, which `Markup` shows. */
export const TextEditor = lazyComponent<TextEditorProps>(() => import("./rich-text"), <Skeleton h="14rem" />);
