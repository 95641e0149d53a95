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

/** The details of an application, as requested and as approved by the bank, with a button to download the application form. */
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

/** The details. Those of a card depend on the application's summary, which may have changed while another screen was shown. */
const Details = observer(({ tracked, card }: { tracked: Tracked; card: Reading<CardDetails> }) => {
  const { summary } = tracked;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the card's details are read again for each new summary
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

/**
 * Shows whether balances are transferred to the card. If the card allows transfers, the primary applicant can change them until the
 * application is completed.
 */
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
