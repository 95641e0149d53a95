/*
 * Fetches one application by the id in its parameters and shows it as a decision banner, a list of
 * rows and two cards. The fetched record has two sides: a summary, which feeds the banner, the
 * rows and the documents card, and the content of the form, which is passed on when the user wants
 * to view it. Nothing is changed here; both cards only load a further component with data that has
 * already been read.
 */
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency, formatDate, joinTexts } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Card, CardGrid } from "@/framework/elements/api/display/card";
import { optionsOf } from "@/framework/elements/api/display/options";
import { OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { TradeApplicationEntry } from "@/records/trade-finance";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as tracker } from "../application-tracker.texts";
import { amountOf, fetchApplication } from "../applications";
import { nls } from "./texts";

const { labels } = nls;

/** Shows the bank's decision, once there is one. */
function Decision({ application }: { application: TradeApplicationEntry }) {
  // The date of the last update is what the banner shows after "On", so it stands for the day of
  // the decision.
  const { status, applicationNumber, lastUpdatedDate } = application;
  // Any other status, such as DRAFT, gives no banner at all. The code below can therefore treat
  // whatever isn't APPROVED as a rejection.
  if (status !== "APPROVED" && status !== "REJECTED") return null;
  const isAccepted = status === "APPROVED";
  // The amount may be missing. It's then not formatted, and the banner has just the date;
  // otherwise the parts read like "Amount of $ 1,25,000.00 · On" and the date.
  const amount = amountOf(application);
  return (
    <OutcomeBanner
      outcome={isAccepted ? "done" : "failed"}
      title={format(isAccepted ? nls.accepted : nls.rejected, { id: applicationNumber })}
    >
      {joinTexts(
        [
          amount && format(nls.amountOf, { amount: formatCurrency(amount.amount, amount.currency) }),
          format(nls.on, { date: formatDate(lastUpdatedDate) }),
        ],
        " · ",
      )}
    </OutcomeBanner>
  );
}

/** Shows the status of an application, with links to the form that was filled in and to its documents. */
export default screen(
  ({ params: { id }, dashboard }: ComponentParams<{ id: string }>) =>
    viewModel({
      found: reading(() => fetchApplication(id)),
      // Sets only the caption. The application isn't read here; `found` is named under `reads` at
      // the end of the screen instead.
      opened() {
        dashboard.headerCaption = tracker.heading;
      },
    }),
  ({ found }, dashboard) => (
    <Loaded reading={found}>
      {(application) => {
        // The summary has the same shape as a row of the tracker's list, which is why `amountOf`
        // and the banner can take it as it is.
        const { tradeApplicationDTO: entry, bankGuarantee, letterOfCredit, bill } = application;
        // Opens the form's content by the part that is present, trying the letter first, then the
        // guarantee, then the collection. The target screens differ in the name of the parameter
        // they expect, so each call has its own key. If no part is present, the click does
        // nothing.
        const view = () => {
          if (letterOfCredit) return dashboard.loadComponent("view-trade-application-details", { letterOfCreditDetails: letterOfCredit });
          if (bankGuarantee) return dashboard.loadComponent("view-guarantee-application-details", { guaranteeDetails: bankGuarantee });
          if (bill) return dashboard.loadComponent("view-collection-application-details", { collectionDetails: bill });
        };
        return (
          <>
            <Decision application={entry} />
            <RowSections
              rows={[
                { heading: tracker.types[entry.type] },
                { label: tracker.labels.applicationId, value: entry.applicationNumber },
                { label: labels.processStatus, value: entry.status, options: optionsOf(tracker.statuses) },
                { label: labels.customerName, value: entry.partyName },
                { label: labels.customerId, value: entry.partyId },
                { label: details.labels.beneficiaryName, value: entry.beneficiaryName },
                { label: labels.amount, value: amountOf(entry) },
                { label: labels.applicationDate, value: entry.applicationDate },
              ]}
            />
            <CardGrid>
              <Card title={labels.applicationDetails} linkText={labels.viewApplication} onClick={view} />
              <Card
                title={labels.documents}
                linkText={labels.viewDocuments}
                onClick={() => dashboard.loadComponent("application-tracker-documents", { application: entry })}
              />
            </CardGrid>
            <BackButton mt="md" />
          </>
        );
      }}
    </Loaded>
  ),
  { heading: nls.header, reads: "found" },
);
