import { Button } from "@mantine/core";
import { useState } from "react";
import { Component, useDashboard } from "@/framework/component";
import { addableKinds } from "./account-type-dialog/kinds";

interface Props {
  label: string;
  /** The group that the payee joins. */
  groupId?: string;
}

/** Asks for the type of payee to add, and opens its form. Hidden from users who can't add any. */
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
