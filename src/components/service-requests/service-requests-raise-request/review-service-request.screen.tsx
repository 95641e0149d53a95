/*
 * Shows a service request to its approver, together with the card it concerns and the account of
 * that card. The view model starts one reading that fetches the catalogue and looks up the
 * account, and `Loaded` passes the result on to the review. The account is found through the card
 * number, and the request's own rows for card and account are left out.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Answer } from "@/base-models/request";
import type { Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { filed } from "@/framework/elements/api/confirm-screen/filed";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { type Account, fetchDemandDeposits } from "@/records/accounts";
import { fetchServiceRequestDefinitions, type RaisedServiceRequest, serviceRequestName } from "@/records/service-requests";
import { askedRows } from "../asked";
import { nls } from "../asked.texts";

interface Params {
  /**
   * For an approver, the bank returns the card with its masked number. What the maker's page has sent about the card and account isn't
   * shown, as it proves nothing.
   */
  data: Omit<RaisedServiceRequest, "entityTypeIdentifier"> & { entityTypeIdentifier: string | Identifier };
  mode?: "approval";
}

/**
 * Returns the id of the first account that has a debit card with this number, or undefined if
 * there is none. The numbers are compared by `value`, since two `Identifier` objects from
 * different responses are different objects even if they mean the same card.
 */
async function fetchCardAccount(cardNo: Identifier): Promise<Identifier | undefined> {
  const accounts: readonly (Account & { debitCards?: { cardNo: Identifier }[] })[] = await fetchDemandDeposits({ expand: "DEBITCARDS" });
  return accounts.find(({ debitCards = [] }) => debitCards.some((card) => card.cardNo.value === cardNo.value))?.id;
}

const serviceRequest = ({ params: { data } }: ComponentParams<Params>) => {
  const { entityTypeIdentifier: about } = data;
  // Only an object is taken as a card number. For a plain string `cardNo` is undefined, and no
  // account is looked up.
  const cardNo = typeof about === "object" ? about : undefined;
  const details = reading(async () => {
    // Neither call needs the other's result, so they run together. `Promise.all` rejects as soon
    // as one of them does, so an error that a wrapper lets through fails the whole reading.
    // Without a card the second entry is undefined, which `Promise.all` passes on unchanged.
    const [definitions, accountId] = await Promise.all([
      unlessLate(fetchServiceRequestDefinitions, []),
      cardNo && unlessFailed(() => fetchCardAccount(cardNo)),
    ]);
    return { definitions, accountId };
  });
  details.read();
  return { data, cardNo, known: details };
};

/** The approver's review of a service request. */
export default screen(serviceRequest, ({ data, cardNo, known }) => (
  <Loaded reading={known}>
    {({ definitions, accountId }) => {
      const name = serviceRequestName(data, definitions);
      // The rows are recognised by their label, so this works only while `askedRows` takes these
      // two labels from the same texts. Without the filter, card and account could appear twice.
      const rows = askedRows(data).filter(({ label }) => label !== nls.cardNo && label !== nls.accountId);
      return (
        <Review
          transactionName={name}
          rows={[
            { label: nls.service, value: name },
            { label: nls.accountId, value: accountId },
            { label: nls.cardNo, value: cardNo },
            ...rows,
          ]}
          confirmation={({ serviceId }: Answer<{ serviceId?: string }>) => filed(serviceId)}
        />
      );
    }}
  </Loaded>
));
