import { observer } from "mobx-react-lite";
import { useDashboard } from "@/framework/component";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { nls as documents } from "@/resources/nls/application-documents";
import { nls as details } from "../application-additional-details/texts";
import { nls as offer } from "../application-offer/texts";
import type { Tracked } from "../tracked";
import { nls } from "./texts";

/** The screens for the actions that the bank is waiting for, by the action's type. */
const ways: Record<string, { screen: string; heading: string }> = {
  OfferDocuments: { screen: "application-offer-container", heading: offer.offerAccept },
  AdditionalInfo: { screen: "mortgage-additional-details", heading: details.additionalInfo },
  DocumentUpload: { screen: "application-documents", heading: documents.documents },
  CardPreferences: { screen: "card-additional-preferences", heading: details.additionalInfo },
};

/** The actions that the applicants still have to take. Only the primary applicant can add further information. */
export const PendingActions = observer(({ tracked }: { tracked: Tracked }) => {
  const dashboard = useDashboard();
  const { pendingActions, isPrimary, productClass, productSubClass, progress, submissionId, applicationId } = tracked;
  if (!pendingActions) return progress !== 100 && <PageSection heading={nls.pending}>{nls.noAction}</PageSection>;
  const actions = pendingActions.filter((type) => type in ways && (isPrimary || type !== "AdditionalInfo"));
  if (!actions.length) return null;
  return (
    <CardGrid heading={nls.pending}>
      {actions.map((type) => {
        const { screen, heading } = ways[type]!;
        const isAccount = type === "AdditionalInfo" && productClass === "LOANS";
        // Home loans (`LOANS`) have a page of their own, where the applicant also chooses an offer.
        const opened = isAccount && productSubClass !== "LOANS" ? "application-additional-details" : screen;
        return (
          <Card
            key={type}
            title={isAccount ? nls.accountConfigurationPendingActions : nls.additionalPreferences}
            description={heading}
            onClick={() => dashboard.loadNamed(opened, { submissionId, applicationId }, tracked)}
          />
        );
      })}
    </CardGrid>
  );
});
