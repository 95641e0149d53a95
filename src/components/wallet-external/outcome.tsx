import { Button } from "@mantine/core";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { nls } from "./wallet-external.texts";

interface Props {
  succeeded: boolean;
  /** Details of the payment, such as its number. */
  children: ReactNode;
  rows?: readonly Row[];
}

/** The outcome of a payment through the gateway, with a button that returns to the wallet. */
export function PayInOutcome({ succeeded, children, rows = [] }: Props) {
  const dashboard = useDashboard();
  return (
    <>
      <OutcomeBanner outcome={succeeded ? "done" : "failed"} title={succeeded ? nls.success : nls.fail}>
        {succeeded ? nls.successful : nls.unable}
        <br />
        {children}
      </OutcomeBanner>
      {rows.length > 0 && (
        <PageSection>
          <Rows rows={rows} />
        </PageSection>
      )}
      <Button size="md" mt="md" onClick={() => dashboard.switchModule("wallet")}>
        {nls.done}
      </Button>
    </>
  );
}
