/*
 * Lets a user, or staff on a user's behalf, switch the alerts of one module on and off, review the
 * changes and save them. The offer from the bank becomes a flat list of choices, one for each pair
 * of account and alert, and the form shows those of the selected account. The request is built
 * from the whole list, so entries for accounts out of sight are sent as well. For the review,
 * before rebuilds the same list from what the bank has now, so that both can be compared.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, withLabel } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import type { AlertSubscription } from "@/records/alerts";
import { fetchOwnContacts } from "@/records/parties";
import { fetchUser } from "@/records/users";
import { nls as accountTexts } from "@/resources/nls/account-input";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as form } from "@/resources/nls/form";
import { nls as alerts } from "../alerts-list.texts";
import { nls as forCustomers } from "../manage-alerts-subscription/texts";
import type { ModuleId } from "../modules";
import { type AlertOffer, type AlertsChoice, choiceOfUser, fetchOffer, saveChoice } from "../subscriptions";
import { AlertChoice, type ChosenAlert } from "./alert-choice";
import { channels } from "./channels";
import { nls } from "./texts";
import { whose } from "./whose";

const { confirm } = confirmTexts;

const { subscription } = nls;

/**
 * What the flow is opened with. The offer also comes from read, which fetches it by module and
 * user.
 */
interface Params {
  moduleId: ModuleId;
  /**
   * If set, staff choose for this user. That changes the contacts, the review, the banner and the
   * confirmation.
   */
  userId?: string;
  offer: AlertOffer;
  /** The currency for minimum amounts of alerts that don't belong to an account. */
  currency: string;
}

/** Returns the choices for all alerts that users can subscribe to, for each account if the module has any. */
function choicesOf({ accounts, alerts, subscriptions }: AlertOffer): ChosenAlert[] {
  // Modules without accounts get one place with an empty id, as otherwise there would be no
  // choices at all. Two accounts and three alerts of type S give six choices.
  const places = accounts.length ? accounts.map(({ value }) => value) : [""];
  return places.flatMap((accountId) =>
    alerts
      .filter(({ alertType }) => alertType === "S")
      .map((alert) => {
        // A subscription without an account counts as having the empty id, so it matches the
        // single place above.
        const kept = subscriptions.find((one) => one.alertId === alert.id && (one.accountId?.value ?? "") === accountId);
        // With deep set to false, MobX notices when a property is replaced, but not when the
        // channels array is changed in place. The channels are copied, so the offer keeps its own
        // list.
        return observable(
          {
            alert,
            accountId,
            active: !!kept,
            wasActive: !!kept,
            channels: [...(kept?.channels ?? [])],
            transactionLimit: kept?.transactionLimit?.amount ?? null,
          },
          {},
          { deep: false },
        );
      }),
  );
}

/** Returns an error if an alert for an account that isn't shown has no delivery channel. Without one, it would count as inactive. */
function lackOfOthers({ accounts, accountId, chosen }: { accounts: AlertOffer["accounts"]; accountId: string; chosen: ChosenAlert[] }) {
  // The account on display is left out, because its own channel field is there to show the error.
  // This rule sits on the account field, which tells the user where to look.
  const lacking = chosen.find((one) => one.accountId !== accountId && one.active && !one.channels.length);
  const account = accounts.find(({ value }) => value === lacking?.accountId);
  // Nothing is lacking, or the module has no accounts. Either way there is no error.
  if (!account) return "";
  const accountNumber = format(subscription.accountNumber, { accountNumber: account.displayValue });
  return withLabel(accountNumber, withLabel(subscription.alertslist.deliveryChannels, form.missingChoice));
}

/** Shows if a change awaits approval. The bank stores users' own choices in the same place as those by its staff. */
function WaitingChoice({ userId, moduleId }: Pick<AlertsChoice, "userId" | "moduleId">) {
  // Without a userId the choice is that of the signed-in user, whose name then completes the
  // address.
  const { userData } = useDashboard();
  return <PendingApproval endpoint={[choiceOfUser, { userId: userId ?? userData.userProfile!.userName, moduleId }]} />;
}

export default flow({
  transactionName: subscription.title,
  heading: alerts.header,
  review: "review-alerts-subscription",
  read:
    ({ moduleId, userId }: Params) =>
    async () => ({ offer: await fetchOffer(moduleId, userId) }),
  // The offer is split up and not kept among the entries. Creating the reading of contacts doesn't
  // fetch them yet, as opened does that.
  initialValues: ({ offer, ...user }: Params) => ({
    ...user,
    accounts: offer.accounts,
    accountId: offer.accounts[0]?.value ?? "",
    chosen: choicesOf(offer),
    contacts: reading(async () => unlessFailed(fetchOwnContacts)),
  }),
  // Contacts are those of the signed-in user, so they are of no use when staff choose for someone
  // else. They then stay unknown and no channel is disabled.
  opened: ({ userId, contacts }) => userId || contacts.read(),
  // Sends alerts that are active and those that were. One that has just been switched off goes out
  // with an empty list of channels, which is how it is deactivated, and one that was never active
  // is left out.
  request: ({ moduleId, userId, currency, accounts, chosen }): AlertsChoice => ({
    moduleId,
    userId,
    subscriptions: chosen
      .filter(({ active, wasActive }) => active || wasActive)
      .map(({ alert, accountId, active, channels, transactionLimit }) => {
        // Takes the currency out of the account, so that what remains is the identifier to send.
        // Without an account, or if it has no currency, the currency from the params applies. A
        // limit of null or 0 isn't sent.
        const { currencyCode = currency, ...account } = accounts.find(({ value }) => value === accountId) ?? {};
        return {
          alertId: alert.id,
          description: alert.description,
          accountId: accountId ? (account as Identifier) : undefined,
          channels: active ? channels : [],
          transactionLimit:
            active && alert.takesLimit && transactionLimit ? { amount: transactionLimit, currency: currencyCode } : undefined,
        };
      }),
  }),
  /** The approver can't read the choice that a user has made for themselves, so the review then has nothing to compare with. */
  async before({ moduleId, userId, subscriptions }, { offer }) {
    // Uses the offer if the flow has it. Otherwise it is fetched for the given user, and without a
    // userId there is nothing to compare.
    const present = offer ?? (userId && (await fetchOffer(moduleId, userId)));
    if (!present) return undefined;
    // Both ids must match. For alerts without an account both sides are undefined, which counts as
    // equal.
    const find = ({ alertId, accountId }: AlertSubscription) =>
      present.subscriptions.find((one) => one.alertId === alertId && one.accountId?.value === accountId?.value);
    // The order of the spreads matters: each alert is first made inactive, then overwritten by the
    // subscription that the bank has. If there is none, spreading undefined adds nothing and the
    // alert stays inactive. The result has the same alerts in the same order as the request.
    return {
      moduleId,
      userId,
      subscriptions: subscriptions.map((one) => ({ ...one, channels: [], transactionLimit: undefined, ...find(one) })),
    };
  },
  // The user's name is just an addition, as whose can show the id without it.
  reviewData: async ({ userId }) => ({ user: userId ? await unlessLate(() => fetchUser(userId)) : undefined }),
  // Channels appear in the order of the channels list, not in the order in which they were ticked.
  // An empty or absent list is shown as "Inactive".
  rows: ({ userId, subscriptions }, { user }) => [
    ...(userId ? whose(userId, user) : []),
    ...subscriptions.map(({ description, accountId, channels: ways, transactionLimit }) => ({
      label: description,
      value: [
        accountId && format(subscription.accountNumber, { accountNumber: accountId.displayValue }),
        ...((ways ?? []).length
          ? channels.filter(({ value }) => (ways ?? []).includes(value)).map(({ label }) => label)
          : [subscription.alertslist.inactive]),
        transactionLimit && `${subscription.alertslist.transactionLimit} ${valueAsText(transactionLimit)}`,
      ],
    })),
  ],
  banner: ({ userId }) => (userId ? forCustomers.subscription.reviewAlerts : undefined),
  send: saveChoice,
  // Staff get a message of their own, and users also get a way back to the other alert options.
  confirmation: (_, { userId }) =>
    userId
      ? { successMessage: { AUTO_AUTH: forCustomers.subscription.successMessage } }
      : {
          successMessage: { AUTO_AUTH: subscription.success_message },
          actions: [{ label: confirm.actions.moreAlertOptions, opens: "subscription-dashboard" }],
        },
  // A choice is required at the first alert shown, and just while no alert of any account is or
  // was active. Switching one on for another account therefore lifts it. The account is part of
  // each key, so React doesn't reuse the fields of one account for the same alert of another.
  fields: (entered) => (
    <>
      <WaitingChoice {...entered} />
      {entered.accounts.length > 1 && (
        <SelectField
          label={accountTexts.selectAccount}
          required
          options={entered.accounts.map(({ value, displayValue }) => ({ value, label: displayValue }))}
          rule={() => lackOfOthers(entered)}
          {...field(entered, "accountId")}
        />
      )}
      {entered.chosen
        .filter(({ accountId }) => accountId === entered.accountId)
        .map((chosen, position) => (
          <AlertChoice
            key={`${chosen.alert.id} ${chosen.accountId}`}
            chosen={chosen}
            required={position === 0 && !entered.chosen.some(({ active, wasActive }) => active || wasActive)}
            currency={entered.accounts.find(({ value }) => value === chosen.accountId)?.currencyCode ?? entered.currency}
            contacts={entered.contacts.value}
          />
        ))}
    </>
  ),
});
