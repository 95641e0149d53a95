import { observer } from "mobx-react-lite";
import { Component } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type ComponentParams, screen } from "@/framework/screen";
import { openFile } from "../application-documents/model";
import type { Tracked } from "../tracked";
import { fetchCard, fetchForm } from "./model";
import { rowsOf } from "./rows";
import { nls } from "./texts";

const applicationDetails = ({ rootModel: tracked }: ComponentParams<object, Tracked>) => ({
  tracked,
  card: reading(async () => (tracked.productClass === "CREDIT_CARD" ? fetchCard(tracked) : {})),
  form: reading(() => fetchForm(tracked)),
});

/** What was applied for and what the bank has approved, with the whole application to be saved. */
export default screen(
  applicationDetails,
  ({ tracked, card, form }) => (
    <>
      <Loaded reading={card}>{(known) => <RowSections rows={rowsOf(tracked, known)} />}</Loaded>
      {tracked.productClass === "LOANS" && <Component name="application-insurance-view" rootModel={tracked} />}
      {form.value && <Form id={form.value} tracked={tracked} />}
    </>
  ),
  { reads: ["card", "form"] },
);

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
