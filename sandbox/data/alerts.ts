import type { Amount, Identifier } from "@/base-models/values";
import type { AlertSubscription, AlertTemplate, AlertWording } from "@/records/alerts";
import { written } from "../server/sheet";
import { stored } from "../server/state";
import { hasAccess } from "./account-access";
import type { Account } from "./accounts";
import { inr } from "./amounts";
import { messageOf, messages, sideOf } from "./mails";
import { identifier } from "./parties";
import { type User, users } from "./users";

export type Channel = "EMAIL" | "SMS" | "ON_SCREEN" | "PUSH";

/** The text of an alert for one kind of recipient and one channel. Placeholders name its data attributes, e.g. `{amount}`. */
interface Wording extends AlertWording {
  destinationType: Channel;
}

/** An alert of the bank. Its code begins with the module that it belongs to: PI, CH, TD, LN or PC. */
export interface Alert extends Omit<AlertTemplate, "stored"> {
  wordings: Wording[];
  dataAttributes: { name: string; attributeMask?: string }[];
}

function alert(
  id: string,
  name: string,
  description: string,
  alertType: Alert["alertType"],
  message: string,
  ...attributes: string[]
): Alert {
  const wording = { recipientCategory: "PARTY", recipient: "CUSTOMER", locale: "en", message } as const;
  return {
    id,
    name,
    description,
    alertType,
    wordings: [
      { ...wording, destinationType: "ON_SCREEN", subject: name },
      { ...wording, destinationType: "SMS" },
    ],
    dataAttributes: attributes.map((attribute) => ({ name: attribute })),
  };
}

export const alerts = stored(() => [
  alert("PI_ADDRESS", "Address changed", "Your address was changed", "S", "Your address was changed."),
  alert("PI_LOGIN", "New device", "Someone logs in from a new device", "M", "Someone logged in on a new device."),
  alert(
    "PI_CERT",
    "Digital certificate",
    "The bank has decided on your certificate",
    "M",
    "Your request was {decision}. {reason}",
    "decision",
    "reason",
  ),
  alert(
    "PI_APPLICATION",
    "Application on hold",
    "One of your applications is on hold",
    "M",
    "Your application for {product} is on hold: {reason} The bank tries again every day.",
    "product",
    "reason",
  ),
  alert("PI_NEWS", "News of the bank", "The bank has something new for you", "S", "The bank has news for you: {subject}", "subject"),
  alert("CH_DEBIT", "Account debited", "Money leaves your account", "S", "{amount} left your account {account}.", "amount", "account"),
  alert("CH_CREDIT", "Account credited", "Money arrives in your account", "S", "{amount} arrived in {account}.", "amount", "account"),
  alert("CH_CHEQUE", "Cheque returned", "One of your cheques is returned", "M", "Your cheque {number} was returned.", "number"),
  alert(
    "TD_MATURITY",
    "Deposit matures",
    "A deposit matures within a week",
    "S",
    "Your deposit {account} matures on {date}.",
    "account",
    "date",
  ),
  alert(
    "LN_DUE",
    "Installment due",
    "An installment is due",
    "M",
    "The installment for your loan {account} is due on {date}.",
    "account",
    "date",
  ),
  alert("PC_BILL", "Bill paid", "A bill is paid", "S", "{biller} was paid {amount}.", "biller", "amount"),
  alert(
    "PC_UNPAID",
    "Payment not made",
    "A payment isn't made as planned",
    "M",
    "{amount} to {payee} was not paid. {reason}",
    "amount",
    "payee",
    "reason",
  ),
  alert(
    "PC_FUNDS",
    "Fund order not carried out",
    "A fund order or one of its installments isn't carried out",
    "M",
    "Your order for {scheme} was not carried out. {reason}",
    "scheme",
    "reason",
  ),
  alert("PC_PAYEE", "Beneficiary added", "A beneficiary is added", "M", "{payee} was added to your beneficiaries.", "payee"),
]);

/** A user's choice for one alert. If the alert is about accounts, there is one for each account. */
export interface Subscription extends AlertSubscription {
  channels: Channel[];
}

/** By user name. Users who have never chosen any alerts are missing. */
export const subscriptions = stored(
  () =>
    new Map<string, Subscription[]>([
      [
        "retail",
        [
          { alertId: "PC_BILL", description: "A bill is paid", channels: ["ON_SCREEN", "SMS"] },
          {
            alertId: "CH_DEBIT",
            description: "Money leaves your account",
            accountId: identifier("100100004121"),
            channels: ["SMS"],
            transactionLimit: inr(5000),
          },
        ],
      ],
    ]),
);

/** Escapes the values in an alert. Staff write alerts as markup, but the values may come from customers. */
const asText = (value: string) => value.replace(/[&<]/g, (sign) => (sign === "&" ? "&amp;" : "&lt;"));

interface Event {
  amount?: number;
  accountId?: Identifier;
}

/**
 * Puts an alert into the user's mailbox, in the staff's wording. Mandatory alerts go to everyone, others only to users who subscribed to
 * them for this account and amount. Returns true if the alert was sent.
 */
export function raise(user: User, alertId: string, values: Record<string, string>, { amount = Infinity, accountId }: Event = {}): boolean {
  const found = alerts.find(({ id }) => id === alertId);
  const wording = found?.wordings.find(({ destinationType }) => destinationType === "ON_SCREEN");
  const chosen = subscriptions
    .get(user.userName)
    ?.some(
      (one) =>
        one.alertId === alertId &&
        one.accountId?.value === accountId?.value &&
        one.channels.includes("ON_SCREEN") &&
        amount >= (one.transactionLimit?.amount ?? 0),
    );
  if (!found || !wording || (found.alertType === "S" && !chosen)) return false;
  const messageBody = wording.message.replace(/\{(\w+)\}/g, (_, name) => asText(values[name] ?? ""));
  messages.unshift(
    messageOf({ messageType: "A", subject: wording.subject ?? found.name, messageBody, messageUserMappings: [sideOf(user, "T")] }),
  );
  return true;
}

/** Sends an alert to every user with access to an account, if the alert is mandatory or the user has subscribed to it. */
export function raiseOn(account: Account, alertId: string, values: Record<string, string>, amount?: number): void {
  const isForAll = alerts.some(({ id, alertType }) => id === alertId && alertType === "M");
  for (const user of users)
    if ((isForAll || subscriptions.has(user.userName)) && hasAccess(user, account))
      raise(user, alertId, values, { amount, accountId: account.id });
}

/** The values for an alert saying that the bank couldn't make an automatic payment. */
export const unpaid = (payee: string, amount: Amount, reason = "The account's balance is too low.") => ({
  amount: written(amount),
  payee,
  reason,
});
