import { Switch } from "@mantine/core";
import { useState } from "react";
import { useDashboard } from "@/framework/component";
import { useCall } from "../calls/use-call";
import fields from "../fields/field.module.css";
import { ConfirmDialog } from "./confirm-dialog";

interface Props {
  label: string;
  checked: boolean;
  /** Returns the question to ask before the switch is turned on or off. */
  question: (on: boolean) => { title: string; text: string; yes?: string; no?: string };
  /** Sends the change. The switch moves only once `checked` has changed. */
  onChange: (on: boolean) => unknown;
  disabled?: boolean;
}

/** A switch that changes something at the bank immediately, after a question. Users who may only view, and approvers, can't use it. */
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
