import { Button } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls as origination } from "@/resources/nls/origination-generic";

interface Props {
  /** The bank has all that is asked for. */
  known: boolean;
  rows: SectionedRows;
  children: ReactNode;
}

/** What the bank knows of a customer, until he wants to change it. */
export function Changeable({ known, rows, children }: Props) {
  const [isOpen, setOpen] = useState(!known);
  if (isOpen) return children;
  return (
    <>
      <RowSections rows={rows} />
      <Button variant="default" onClick={() => setOpen(true)}>
        {origination.common.edit}
      </Button>
    </>
  );
}
