import { Input, InputWrapperContext } from "@mantine/core";
import type { ReactNode } from "react";
import styles from "./field.module.css";
import type { useField } from "./use-field";

interface Props {
  control: ReturnType<typeof useField>["control"];
  children: ReactNode;
}

/**
 * Replaces what the library's inputs inherit from their wrapper. In a group, label and description belong to all parts together, and each
 * part has its own id.
 */
export const notInherited = {
  offsetTop: false,
  offsetBottom: false,
  describedBy: undefined,
  inputId: undefined,
  labelId: undefined,
  getStyles: null,
};

/** Several controls that make up one value, under one label. */
export function FieldGroup({ control, children }: Props) {
  const { id, label, labelProps, description, error, inputWrapperOrder, onBlur } = control;
  const said = [error && `${id}-error`, description && `${id}-description`].filter(Boolean).join(" ");
  return (
    <Input.Wrapper
      {...{ id, label, labelProps, description, error, inputWrapperOrder }}
      size="md"
      labelElement="div"
      onBlur={({ currentTarget, relatedTarget }) => !currentTarget.contains(relatedTarget) && onBlur()}
    >
      {/* biome-ignore lint/a11y/useSemanticElements: a legend can't stand above the error and the help */}
      <div role="group" data-parts className={styles.parts} aria-labelledby={`${id}-label`} aria-describedby={said || undefined}>
        <InputWrapperContext value={notInherited}>{children}</InputWrapperContext>
      </div>
    </Input.Wrapper>
  );
}
