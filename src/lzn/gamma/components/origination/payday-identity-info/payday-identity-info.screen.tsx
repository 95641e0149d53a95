import { Button } from "@mantine/core";
import { type ReactNode, useState } from "react";
import { extendedStep, step } from "@/components/origination/step";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls as generic } from "@/resources/nls/origination-generic";
import plain from "../identity-info/identity-info.screen";

const rules = extendedStep(plain, { settings: { keepsExpiry: true } });

/** What the bank knows of a customer, until he wants to change it. */
function Changeable({ known, rows, children }: { known: boolean; rows: SectionedRows; children: ReactNode }) {
  const [isOpen, setOpen] = useState(!known);
  if (isOpen) return children;
  return (
    <>
      <RowSections rows={rows} />
      <Button variant="default" onClick={() => setOpen(true)}>
        {generic.common.edit}
      </Button>
    </>
  );
}

export default step({
  ...rules,
  known: false,
  fields(identity, about, lists) {
    const known = !about.applicant.newApplicant && rules.complete!(identity, about);
    return (
      <Changeable known={known} rows={rules.rows(identity, { types: lists.types.value ?? [] }, about)}>
        {rules.fields(identity, about, lists)}
      </Changeable>
    );
  },
});
