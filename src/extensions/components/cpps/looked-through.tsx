/*
 * Renders the caller's rows under a banner, in a form that can be submitted or left backwards. It
 * keeps no state: the search screens decide when to show it, and `onBack` serves both the form and
 * the back handler.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { ReviewBanner } from "@/framework/elements/api/forms/review";

interface Props {
  banner: string;
  rows: readonly Row[];
  submit: string;
  onSubmit: () => Promise<unknown>;
  onBack: () => void;
}

/** Shows the search criteria for review, before the bank is asked. */
export const LookedThrough = ({ banner, rows, submit, onSubmit, onBack }: Props) => (
  <FormPage sendsNothing submit={submit} onSubmit={onSubmit} onBack={onBack}>
    <BackHandler onBack={onBack} />
    <ReviewBanner>{banner}</ReviewBanner>
    <PageSection>
      <Rows rows={rows} />
    </PageSection>
  </FormPage>
);
