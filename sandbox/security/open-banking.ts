/*
 * Lets a customer look at an application's request for consent and then refuse or grant it. All
 * three routes fetch the request through `openRequest`, which accepts it only while it's undecided
 * and in time and still fits the registered client. A decision is written on the stored request,
 * so it can be made once. Granting access to accounts also records a consent, whereas granting a
 * payment doesn't. Both answers send the customer back with the request's `state`.
 */
import type { Amount } from "@/base-models/values";
import { accountOf, accountsOf } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import type { User } from "../data/users";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, remove, task } from "../server/resource";
import { listOf } from "../server/shape";
import { stored } from "../server/state";
import { oauthClients } from "./data/oauth";
import { consents } from "./third-party-consents";

interface Payment {
  amount: Amount;
  merchantName: string;
  paymentReference: string;
  sortCode: string;
}

/** A request of an external application for a customer's consent. The application has sent the customer to the bank to decide. */
interface ConsentRequest {
  id: string;
  userName: string;
  /** The ID of the application, which staff have registered as an OAuth client. */
  accessPointId: string;
  /** The last moment for the customer's decision. `validUntil` is the end of the application's access. */
  expires: string;
  validUntil?: string;
  /**
   * Its presence makes this a request for one payment instead of access to accounts. It decides
   * the scope that's needed, how many accounts may be chosen and whether a consent is recorded.
   */
  payment?: Payment;
  /** One of the addresses that the application is registered with. */
  redirectURI: string;
  /**
   * Must come back unchanged in the customer's grant, and is handed to the application with the
   * answer.
   */
  state: string;
  /**
   * Absent while the request is open.
   */
  decided?: "GRANTED" | "REFUSED";
}

/**
 * `rest` is spread last, so it overrides the defaults, even with an explicit undefined.
 */
const request = (id: string, rest: Partial<ConsentRequest> = {}): ConsentRequest => ({
  id,
  userName: "retail",
  accessPointId: "HOUSEHOLD",
  expires: day(1),
  validUntil: day(90),
  redirectURI: "https://household-book.example/return",
  state: `st/${id}==`,
  ...rest,
});

const payment: Payment = {
  amount: inr(2499),
  merchantName: "Garden & Home",
  paymentReference: "GH-77120",
  sortCode: "40-12-09",
};
/**
 * `validUntil` is named here to remove the default of `day(90)`, as a payment has no period of
 * access.
 */
const shop = {
  accessPointId: "GARDEN",
  redirectURI: "https://garden-and-home.example/return",
  validUntil: undefined,
  payment,
};

/**
 * The samples cover the main paths: access to accounts, a payment, an expired request, a decided
 * one and one of another user.
 */
const consentRequests = stored(() => [
  request("C-1001"),
  request("C-1002", shop),
  request("C-1003", { expires: day(-1) }),
  request("C-1004", { decided: "GRANTED" }),
  request("C-1005", { userName: "careful" }),
]);

const clientOf = ({ accessPointId }: ConsentRequest) => findOrRefuse(oauthClients, accessPointId);

/**
 * A request of another user gets the same answer as an unknown ID, so the reply doesn't reveal
 * that it exists.
 */
function openRequest(user: User, id: string): ConsentRequest {
  const found = consentRequests.find((one) => one.id === id && one.userName === user.userName);
  if (!found) return refuse("PERN_OBK_0001", "There is no such request for your consent.", 404);
  if (found.decided) refuse("PERN_OBK_0002", "This request has already been decided.");
  // A comparison of strings, which needs days in a form that sorts by time. A request that expires
  // on `day(0)` itself is still open.
  if (found.expires < day(0)) refuse("PERN_OBK_0003", "This request has expired. Please go back to the application and start again.");
  // The client is read at each call, so a change to its scopes or addresses also affects requests
  // that are already waiting.
  const { url, scopes } = clientOf(found);
  if (!scopes.includes(found.payment ? "PAYMENTS.initiate" : "ACCOUNTS.read"))
    refuse("PERN_OBK_0007", "The bank doesn't allow this application to request that.");
  // The whole address must be equal to a registered one; the same host with another path isn't
  // enough.
  if (!url.includes(found.redirectURI))
    refuse("PERN_OBK_0008", "The application's request has an address that isn't registered with the bank.");
  return found;
}

/**
 * The address at which the customer returns to the application, with the response that the protocol requires. In the sandbox, a page of its
 * own stands in for the application.
 */
const back = ({ redirectURI, state }: ConsentRequest, answer: Record<string, string>) => ({
  redirectURI: `/sandbox/portal/${new URL(redirectURI).hostname.split(".")[0]}?${new URLSearchParams({ ...answer, state })}`,
});

/**
 * Worked out anew at each call, so an account closed in the meantime drops out. The grant tests
 * membership by object, so `accountOf` has to give the same objects as this list.
 */
const eligible = (user: User) => accountsOf(user, "CSA").filter(({ status }) => status !== "CLOSED");

export default [
  get("accounts?consentId={consentId}", ({ user, consentId }) => {
    const found = openRequest(user, consentId);
    const { id, validUntil, payment } = found;
    return { consentId: id, touchPointName: clientOf(found).name, validUntil, payment, accounts: eligible(user) };
  }),
  remove("accounts/{consentId}", ({ user, consentId }) => {
    const found = openRequest(user, consentId);
    // `found` is the stored request, so this closes it for each later call of `openRequest`.
    found.decided = "REFUSED";
    return back(found, { error: "access_denied" });
  }),
  task(
    "UM_N_OBC",
    "Consent To An Outside Application",
    post("oauth2/authz?act=1&state={state}", { consentId: "text", accounts: listOf("text") }, ({ user, state, body }) => {
      const found = openRequest(user, body.consentId);
      if (found.state !== state) refuse("PERN_OBK_0004", "This answer belongs to another request.");
      // A payment takes exactly one account, and access takes one or more. Two accounts are
      // refused for `C-1002` but pass this test for `C-1001`.
      if (!body.accounts.length || (found.payment && body.accounts.length > 1)) refuse("PERN_OBK_0005", "Choose the accounts first.");
      // All accounts are tested before the request is marked as granted, so one bad account leaves
      // it open for another try.
      for (const account of body.accounts)
        if (!eligible(user).includes(accountOf(user, account))) refuse("PERN_OBK_0006", "This account can't be used.");
      found.decided = "GRANTED";
      const { accessPointId } = found;
      if (!found.payment) {
        const granted = { accessPointId, granted: true, allTransactions: false, accounts: body.accounts };
        // Drops the application's earlier consent, so the new choice of accounts replaces the old
        // one instead of adding to it.
        const others = (consents.get(user) ?? []).filter((one) => one.accessPointId !== accessPointId);
        consents.set(user, [...others, granted]);
      }
      // For `C-1001` the query becomes `code=grant-C-1001&state=st%2FC-1001%3D%3D`.
      return back(found, { code: `grant-${found.id}` });
    }),
    { approval: false },
  ),
];
