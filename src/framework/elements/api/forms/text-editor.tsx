import { Skeleton } from "@mantine/core";
import { lazyComponent } from "@/framework/component";
import type { FieldProps } from "../fields/field-state";

export interface TextEditorProps extends FieldProps<string> {
  /** The minimum height of the text, as a CSS length. */
  height?: string;
}

/** A field for a text with headings, lists and links. Its value is HTML, which `Markup` shows. */
export const TextEditor = lazyComponent<TextEditorProps>(() => import("./rich-text"), <Skeleton h="14rem" />);
