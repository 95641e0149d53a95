import { baseService, fetchRecord } from "@/base-models/service-base";
import type { AppliedCardAccount } from "@/records/applications";
import type { Application } from "../application";
import { fetchFirstHome } from "../contact-info/model";
import type { StepContext } from "../step";
import { nls } from "./texts";

/** Returns the default delivery options. */
export const newCardAccount = (): AppliedCardAccount => ({
  simulationId: "",
  cardDeliveryMode: "HOME",
  cardDeliveryBranch: "",
  pinDeliveryMode: "HOME",
  pinDeliveryBranch: "",
  statementDeliveryMode: "ONLINE",
});

const url = "submissions/{submissionId}/creditCardApplications/account";

/**
 * Returns the currency of the card's account: the first one that the offer allows or, if there is none or the market requires it, the
 * application's.
 */
export const cardCurrency = ({ offer, currency, settings }: Application): string =>
  (!settings.ownCurrency && offer?.terms?.allowedCurrencies?.[0]?.code) || currency;

/** Returns the code if it's one of the options, otherwise the default. */
const codeAmong = <Code extends string>(modes: Record<Code, string>, code: string | undefined, otherwise: Code): Code =>
  code && code in modes ? (code as Code) : otherwise;

/** Returns the ID of the card's account, if there is one. */
export async function fetchCardAccountNumber({ submissionId, application: { facilityId } }: StepContext): Promise<string | undefined> {
  const simulationId: string | undefined = await fetchRecord(
    "simulationId",
    { url, query: { facilityId }, optional: true },
    { submissionId },
  );
  return simulationId || undefined;
}

/**
 * Returns the card's account with the delivery options for the card, its PIN and its statements. The facility's ID is enough to identify
 * the account.
 */
export async function fetchCardAccount({
  submissionId,
  application: { facilityId },
}: StepContext): Promise<AppliedCardAccount | undefined> {
  const { simulationId, ...held }: Partial<Record<keyof AppliedCardAccount, string>> = await baseService.fetch(
    {
      url: "submissions/{submissionId}/creditCardApplications/supplementaryCard",
      query: { offerId: "", facilityId, simulationId: "" },
      optional: true,
    },
    { submissionId },
  );
  if (!simulationId) return undefined;
  return {
    simulationId,
    cardDeliveryMode: codeAmong(nls.deliveryModes, held.cardDeliveryMode, "HOME"),
    cardDeliveryBranch: held.cardDeliveryBranch ?? "",
    pinDeliveryMode: codeAmong(nls.deliveryModes, held.pinDeliveryMode, "HOME"),
    pinDeliveryBranch: held.pinDeliveryBranch ?? "",
    statementDeliveryMode: codeAmong(nls.statementModes, held.statementDeliveryMode, "ONLINE"),
  };
}

/**
 * Opens the card's account, or changes it if there is one, and returns its ID.
 * For anything that isn't delivered to a branch, the branch is empty if the applicant has chosen that, and `null` if they haven't been
 * asked yet.
 */
export async function saveCardAccount(account: AppliedCardAccount, about: StepContext, noBranch: "" | null = ""): Promise<string> {
  const { application } = about;
  const { facilityId, offer } = application;
  const { cardDeliveryMode, cardDeliveryBranch, pinDeliveryMode, pinDeliveryBranch } = account;
  const home = (await fetchFirstHome(about))?.postalAddress;
  const body = {
    ...account,
    cardDeliveryBranch: cardDeliveryMode === "BRANCH" ? cardDeliveryBranch : noBranch,
    cardDeliveryAddress: home,
    pinDeliveryBranch: pinDeliveryMode === "BRANCH" ? pinDeliveryBranch : noBranch,
    pinDeliveryAddress: home,
    facilityId,
    offerId: offer?.offerId,
    accountTitle: "Credit_Card_Application",
    currency: cardCurrency(application),
  };
  // The ID tells the bank whether the account already exists.
  const { simulationID }: { simulationID?: string } = await baseService.add({ url, body, repeatable: true }, about);
  return simulationID ?? (account.simulationId || ((await fetchCardAccountNumber(about)) ?? ""));
}

/** Returns the ID of the card's account, and opens the account if there is none. Delivery options that were already chosen are kept. */
export const needCardAccount = async (about: StepContext): Promise<string> =>
  (await fetchCardAccountNumber(about)) ?? saveCardAccount(newCardAccount(), about, null);
