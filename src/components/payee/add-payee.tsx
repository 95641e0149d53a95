import { Button } from "@mantine/core";
import { useState } from "react";
import { Component, useDashboard } from "@/framework/component";
import { addableKinds } from "./account-type-dialog/kinds";

interface Props {
  label: string;
  /** The group that the payee joins. */
  groupId?: string;
}

/** Asks what kind of payee to add, and leads to its form. */
export function AddPayee({ label, groupId }: Props) {
  const [asking, setAsking] = useState(false);
  const { viewsOnly } = useDashboard();
  if (viewsOnly || !addableKinds().length) return null;
  return (
    <>
      <Button variant="default" onClick={() => setAsking(true)}>
        {label}
      </Button>
      {asking && <Component name="account-type-dialog" params={{ groupId, onClose: () => setAsking(false) }} />}
    </>
  );
}
