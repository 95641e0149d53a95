import { Button } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls as origination } from "@/resources/nls/origination-generic";

interface Props {
  /** True if the bank already has all the details that are required. */
  known: boolean;
  rows: SectionedRows;
  children: ReactNode;
}

/** Shows what the bank knows about a customer, until they want to change it. */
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
