import { useContext, useId, useLayoutEffect, useState } from "react";
import { nls } from "@/resources/nls/form";
import { afterPress } from "./after-press";
import { Alternatives } from "./any-of";
import { isLost } from "./concealed";
import styles from "./field.module.css";
import { type FieldKind, type FieldProps, FieldState, fieldValue } from "./field-state";
import { normalizeInput } from "./typed-plainly";
import { Demanded, Spared, Tracker } from "./validation-group";

/** Joins a control with its value and its validation group. The control must be an observer. */
export function useField<T>(given: FieldProps<T>, kind: FieldKind<T> = {}) {
  const isDemanded = useContext(Demanded).includes(given.name ?? "");
  const isSpared = useContext(Spared);
  const marked = isLost(given) ? { ...given, required: nls.typeAgain, help: fieldValue(given) ? given.help : nls.typeAgain } : given;
  const props = isDemanded ? { ...marked, required: marked.required || true } : isSpared ? { ...marked, required: false } : marked;
  const ownId = useId();
  const id = props.id ?? ownId;
  const tracker = useContext(Tracker);
  const [state] = useState(() => new FieldState<T>(id));
  state.props = props;
  state.kind = kind;
  const required = Boolean(props.required);
  const among = useContext(Alternatives);
  const alternatives = required || isSpared ? null : among;
  state.alternatives = alternatives;
  const saysSo = String(props.label).toLowerCase().endsWith(nls.optional);
  const isOptional = !required && !alternatives;

  useLayoutEffect(() => tracker?.add(state), [tracker, state]);
  useLayoutEffect(() => {
    alternatives?.fields.add(state);
    return () => void alternatives?.fields.delete(state);
  }, [alternatives, state]);
  useLayoutEffect(state.come);
  useLayoutEffect(() => {
    if (!tracker || !required) return;
    tracker.required++;
    return () => {
      tracker.required--;
    };
  }, [tracker, required]);

  return {
    value: state.value,
    change: state.change,
    error: state.error,
    /** Props for the library's control, or for its wrapper around several controls. */
    control: {
      id,
      name: props.name,
      label: props.label,
      labelProps: {
        "data-optional": isOptional && !saysSo && !props.readOnly && tracker?.required ? nls.optional : undefined,
        className: styles.label,
      },
      // If the error says the same as the help, only the error is shown.
      description: state.error === props.help ? undefined : props.help,
      error: state.error || undefined,
      // With the browser's own attribute, screen readers would call an empty field invalid from the start.
      "aria-required": required || undefined,
      withAsterisk: false,
      disabled: props.disabled,
      readOnly: props.readOnly,
      // The next user of the browser must not be offered what was typed here.
      autoComplete: "off",
      variant: props.readOnly ? "filled" : "default",
      size: "md" as const,
      inputWrapperOrder: ["label", "input", "error", "description"] as ("label" | "input" | "error" | "description")[],
      classNames: { wrapper: styles.control },
      onBlur: () => afterPress(state.leave),
      onInputCapture: normalizeInput,
    },
  };
}
