import { Switch } from "@mantine/core";
import { useState } from "react";
import { useDashboard } from "@/framework/component";
import { useCall } from "../calls/use-call";
import fields from "../fields/field.module.css";
import { ConfirmDialog } from "./confirm-dialog";

interface Props {
  label: string;
  checked: boolean;
  /** What is asked before the switch goes on or off. */
  question: (on: boolean) => { title: string; text: string; yes?: string; no?: string };
  /** Makes the call. The switch moves when `checked` does. */
  onChange: (on: boolean) => unknown;
  disabled?: boolean;
}

/** Something that is switched at the bank, at once, after a question. Whoever works as a viewer only sees how it is. */
export function ConfirmSwitch({ label, checked, question, onChange, disabled }: Props) {
  const [asking, setAsking] = useState(false);
  const [change, busy] = useCall(onChange);
  const viewsOnly = useDashboard().viewsOnly;
  return (
    <>
      <Switch
        label={label}
        size="md"
        classNames={{ track: fields.tick, label: fields.tick }}
        checked={checked}
        disabled={disabled || busy || viewsOnly}
        onChange={() => setAsking(true)}
      />
      {asking && <ConfirmDialog {...question(!checked)} onYes={() => change(!checked)} onClose={() => setAsking(false)} />}
    </>
  );
}
