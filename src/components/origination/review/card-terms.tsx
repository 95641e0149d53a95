/*
 * Reads the additional details of a credit card offer, shows them as rows and asks the applicant
 * to agree to them. The agreement goes into the application's `accepted` record under the offer's
 * id, with the JSON of the rows as its text. It is therefore tied to the details that were on
 * screen, not just to a tick.
 */
import { fetchOffersAdditionalDetails } from "@/components/home/offers-panel/offers";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import type { Application } from "../application";
import { nls } from "./card-terms.texts";

interface Props {
  offerId: string;
  /**
   * The application's own record, not a copy made here. The checkbox is bound to its entry for
   * `offerId`.
   */
  accepted: Application["accepted"];
}

/** The terms of a credit card's offer, which the applicant has to accept. */
export const CardTerms = ({ offerId, accepted }: Props) => {
  const terms = useReading(() => fetchOffersAdditionalDetails(offerId, "CREDIT_CARD"));
  return (
    <PageSection heading={nls.termsAndConds}>
      <p>{nls.info}</p>
      <Loaded reading={terms} needed>
        {(rows) => (
          <>
            <Rows rows={rows} />
            <AgreementField label={nls.certCheckbox} to={JSON.stringify(rows)} {...field(accepted, offerId)} />
          </>
        )}
      </Loaded>
    </PageSection>
  );
};
