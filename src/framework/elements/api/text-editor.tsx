import { Skeleton } from "@mantine/core";
import { lazy } from "react";
import { Place } from "@/framework/component";
import type { FieldProps } from "./field-state";

export interface TextEditorProps extends FieldProps<string> {
  /** The room for the text, as a length of style sheets. */
  height?: string;
}

const RichText = lazy(() => import("./rich-text"));

/** A text with headings, lists and links. Its value is markup, which `Markup` shows. */
export const TextEditor = (props: TextEditorProps) => (
  <Place placeholder={<Skeleton h="14rem" />}>
    <RichText {...props} />
  </Place>
);
