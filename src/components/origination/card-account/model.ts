import { baseService, fetchRecord } from "@/base-models/service-base";
import type { AppliedCardAccount } from "@/records/applications";
import type { Application } from "../application";
import { fetchFirstHome } from "../contact-info/model";
import type { StepContext } from "../step";
import { nls } from "./texts";

/** What the bank does unless told otherwise. */
export const newCardAccount = (): AppliedCardAccount => ({
  simulationId: "",
  cardDeliveryMode: "HOME",
  cardDeliveryBranch: "",
  pinDeliveryMode: "HOME",
  pinDeliveryBranch: "",
  statementDeliveryMode: "ONLINE",
});

const url = "submissions/{submissionId}/creditCardApplications/account";

/** In which the card's account is kept: an offer may allow only others than the application's. */
export const cardCurrency = ({ offer, currency, ownCurrency }: Application): string =>
  (!ownCurrency && offer?.terms?.allowedCurrencies?.[0]?.code) || currency;

/** One of the codes that can be chosen. */
const codeAmong = <Code extends string>(modes: Record<Code, string>, code: string | undefined, otherwise: Code): Code =>
  code && code in modes ? (code as Code) : otherwise;

/** The number of the card's account, where there is one. */
export async function fetchCardAccountNumber({ submissionId, application: { facilityId } }: StepContext): Promise<string | undefined> {
  const simulationId: string | undefined = await fetchRecord(
    "simulationId",
    { url, query: { facilityId }, optional: true },
    { submissionId },
  );
  return simulationId || undefined;
}

/** The account with where card, PIN and statements go. The bank finds it by the facility alone. */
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
 * Has the bank open the card's account, or change it where there is one. Answers its number.
 * The bank tells by `noBranch` whether somebody wants everything at home or wasn't asked yet.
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
  // The number says whether it is there already.
  const { simulationID }: { simulationID?: string } = await baseService.add({ url, body, repeatable: true }, about);
  return simulationID ?? (account.simulationId || ((await fetchCardAccountNumber(about)) ?? ""));
}

/** The number of the card's account, which is opened where there is none. What was chosen of its delivery stays. */
export const needCardAccount = async (about: StepContext): Promise<string> =>
  (await fetchCardAccountNumber(about)) ?? saveCardAccount(newCardAccount(), about, null);
