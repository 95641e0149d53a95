/*
 * Loads one bill by the ID in the screen's parameters and shows it in sections that the user
 * switches between. The view model reads the bill together with its customer's name, and the page
 * is drawn from that single result. The details and discrepancies come from the loaded bill,
 * whereas charges, SWIFT messages and advice get only a reference to the contract. The chosen
 * section is kept in `section` of the view model, bound through `field`.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { field } from "@/framework/elements/api/fields/field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLinkedParty } from "@/records/parties";
import { fetchTradeBill } from "@/records/trade-bills";
import type { ContractPlace } from "@/records/trade-contracts";
import { nls as shipment } from "@/resources/nls/shipment-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";
import { nls as acceptance } from "../../customer-acceptance/discrepancies.texts";
import { billStatus } from "../../trade-finance/contract-search";
import { AdviceSection, ChargesSection, SwiftSection } from "../../trade-finance/contract-sections";
import { ContractView } from "../../trade-finance/contract-view";
import { DiscrepanciesTable } from "../discrepancies-table";
import { nls as collectionTexts } from "../initiate-collection.texts";
import { nls } from "../view-bills.texts";

const { leftMenu } = nls;
/**
 * The party labels are those of the form for a new collection, so a bill names its parties in the
 * same words.
 */
const { draweeName, drawerName, lcNumber } = collectionTexts.labels;

/** Shows a bill in sections, such as its details, discrepancies and charges. */
export default screen(
  ({ params: { id } }: ComponentParams<{ id: string }>) =>
    viewModel({
      id,
      section: "details",
      bill: reading(async () => {
        // The bill has to be read first, as it tells which customer to ask for.
        const bill = await fetchTradeBill(id);
        // The name is an extra that the page can do without, so the request is wrapped in
        // `unlessLate`, and the next line copes with having no customer. The `!` presumes that
        // each bill has a party ID.
        const customer = await unlessLate(() => fetchLinkedParty(bill.partyId.value!));
        // Without a customer, the party ID takes the place of the name. The bill is still shown.
        return { bill, customer: customer?.personalDetails.fullName ?? bill.partyId };
      }),
    }),
  (vm) => (
    <Loaded reading={vm.bill}>
      {({ bill, customer }) => {
        // The sections for charges, messages and advice share this reference. It uses the ID from
        // the loaded bill, not the one from the parameters.
        const contract: ContractPlace = { kind: "bills", id: bill.id };
        // The customer's role depends on the direction of the bill. For "Import" the customer is
        // labelled as the drawee and the counterparty as the drawer; for any other type it is the
        // reverse. `own` therefore belongs to `customer`, and `other` to `counterPartyName`.
        const [own, other] = bill.billType === "Import" ? [draweeName, drawerName] : [drawerName, draweeName];
        // One discrepancy without a resolution is enough. If the bill has no list of
        // discrepancies, this is undefined, and the button for the customer's acceptance is left
        // out just as when all are resolved.
        const isOpen = bill.discrepancies?.some(({ resolution }) => !resolution);
        return (
          <ContractView
            label={leftMenu.viewBillDetails}
            {...field(vm, "section")}
            sections={[
              {
                id: "details",
                label: leftMenu.viewBillDetails,
                // Each section's content is a function, so its elements are created when the
                // function is called and not along with this array.
                content: () => (
                  <RowSections
                    rows={[
                      { label: shipment.labels.billAmount, value: bill.amount, main: true },
                      { label: other, value: bill.counterPartyName, main: true },
                      { label: own, value: customer },
                      { label: lcNumber, value: bill.lcRefNo },
                      { label: letters.bills.dateReceived, value: bill.receivedDate },
                      { label: shipment.labels.maturityDate, value: bill.maturityDate },
                      { label: letters.bills.negotiationRefNo, value: bill.negotiationRefNo },
                      { label: letters.bills.negotiationDate, value: bill.negotiationDate },
                      { label: common.labels.status, value: billStatus(bill) },
                    ]}
                  />
                ),
              },
              {
                id: "discrepancies",
                label: leftMenu.discrepancies,
                content: () => (
                  <PageSection heading={leftMenu.discrepancies}>
                    <DiscrepanciesTable discrepancies={bill.discrepancies ?? []} />
                    {isOpen && (
                      <ScreenButton size="md" mt="md" to="view-discrepancies" params={{ id: bill.id }}>
                        {acceptance.heading.customerAcceptance}
                      </ScreenButton>
                    )}
                  </PageSection>
                ),
              },
              { id: "charges", label: leftMenu.charges, content: () => <ChargesSection contract={contract} /> },
              { id: "swift", label: leftMenu.viewSwiftMessages, content: () => <SwiftSection contract={contract} /> },
              { id: "advice", label: leftMenu.viewAdvice, content: () => <AdviceSection contract={contract} /> },
            ]}
          />
        );
      }}
    </Loaded>
  ),
  { heading: ({ id }) => format(nls.labels.billNumber, { billNumber: id }), reads: "bill" },
);
