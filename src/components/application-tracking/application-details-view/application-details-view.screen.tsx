import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { type Reading, reading } from "@/base-models/calls/reading";
import { Component, useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as transfer } from "@/resources/nls/card-balance-transfer";
import { openFile } from "../application-documents/model";
import type { Tracked } from "../tracked";
import { type CardDetails, fetchCard, fetchForm } from "./model";
import { applicationRows } from "./rows";
import { nls } from "./texts";

const applicationDetails = ({ rootModel: tracked }: ComponentParams<object, Tracked>) => ({
  tracked,
  card: reading(async (): Promise<CardDetails> => (tracked.productClass === "CREDIT_CARD" ? fetchCard(tracked) : {})),
  form: reading(() => fetchForm(tracked)),
});

/** What was applied for and what the bank has approved, with the whole application to be saved. */
export default screen(
  applicationDetails,
  ({ tracked, card, form }) => (
    <>
      <Details tracked={tracked} card={card} />
      {tracked.productClass === "LOANS" && <Component name="application-insurance-view" rootModel={tracked} />}
      {form.value && <Form id={form.value} tracked={tracked} />}
    </>
  ),
  { reads: "form" },
);

/** What the bank says of a card follows from the application, which may have gone on while another screen was shown. */
const Details = observer(({ tracked, card }: { tracked: Tracked; card: Reading<CardDetails> }) => {
  const { summary } = tracked;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reading takes the summary from the record
  useEffect(() => void card.read(), [card, summary]);
  return (
    <Loaded reading={card}>
      {(known) => (
        <RowSections
          rows={applicationRows(tracked, known, (isMoved) => (
            <Balances isMoved={isMoved} tracked={tracked} isAllowed={known.takesBalances} />
          ))}
        />
      )}
    </Loaded>
  );
});

interface BalancesProps {
  isMoved: boolean;
  tracked: Tracked;
  isAllowed?: boolean;
}

/** Whether balances move to the card. As long as it isn't made, the applicant can still say which. */
const Balances = observer(({ isMoved, tracked, isAllowed }: BalancesProps) => {
  const dashboard = useDashboard();
  const { submissionId, applicationId, isPrimary, progress } = tracked;
  return (
    <>
      {yesOrNo(isMoved)}{" "}
      {isAllowed && isPrimary && progress !== 100 && (
        <Anchor
          component="button"
          type="button"
          onClick={() => dashboard.loadComponent("card-balance-transfer", { submissionId, applicationId }, tracked)}
        >
          {transfer.balanceTransferClick}
        </Anchor>
      )}
    </>
  );
});

const Form = observer(({ id, tracked }: { id: string; tracked: Tracked }) => {
  const [first] = tracked.summary.coApplicants ?? [];
  return (
    first && (
      <CallButton
        variant="transparent"
        px={0}
        mb="sm"
        title={nls.downloadApplicationDocumentClickTitle}
        onClick={() => openFile(id, first, tracked)}
      >
        {nls.applicationForm}
      </CallButton>
    )
  );
});
