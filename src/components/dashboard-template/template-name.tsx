/*
 * Provides the field for a template's name, bound to a value by its caller.
 */
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls } from "./dashboard-types.texts";

/**
 * The rule covers the whole name and accepts letters and digits of any script, so "Q&A (new)"
 * passes but "A_B" doesn't.
 */
export const TemplateName = (bound: BindingProps<string>) => (
  <TextField
    label={nls.templateName}
    required={nls.invalidName}
    maxLength={40}
    rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} .,'&()/-]+$/u.test(name) && nls.invalidName}
    {...bound}
  />
);
