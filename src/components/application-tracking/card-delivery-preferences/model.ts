import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService } from "@/base-models/service-base";
import { contactEntryOf, postalAddressOf } from "@/components/origination/contact-info/model";
import type { StepContext } from "@/components/origination/step";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import type { ApplicantAddress, ApplicationSummary } from "@/records/applications";
import type { Branch } from "@/records/locations";
import { fetchPartyAddresses } from "@/records/parties";
import type { nls } from "./texts";

export type DeliveryMode = keyof typeof nls.modes | "POSTAL" | "";

/** Where something goes. */
export interface Delivery {
  mode: DeliveryMode;
  branch: string;
  /** For a while, the holder is reached there. */
  temporary: AddressEntry;
}

export interface Deliveries {
  card: Delivery;
  pin: Delivery;
  statement: keyof typeof nls.statementModes | "";
}

/** Where the bank reaches the applicant. */
export interface ApplicantAddresses {
  HOME?: ApplicantAddress;
  POSTAL?: ApplicantAddress;
}

type Kept = NonNullable<NonNullable<ApplicationSummary["creditCardSummaryResponse"]>["creditCardAccount"]>;

const url = "submissions/{submissionId}/applications/{applicationId}/deliveryPreferences";

const nowhere: AddressEntry = { country: "", state: "", city: "", zipCode: "", line1: "", line2: "" };

const deliveryOf = (mode = "", branch = "", address?: ApplicantAddress): Delivery => ({
  mode: mode as DeliveryMode,
  branch,
  temporary: mode === "CURRENT_ADDRESS" && address ? contactEntryOf({ country: "", ...address }) : { ...nowhere },
});

const deliveriesOf = (kept: Kept = {}): Deliveries => ({
  card: deliveryOf(kept.cardDeliveryMode, kept.cardDeliveryBranch, kept.cardDeliveryAddress),
  pin: deliveryOf(kept.pinDeliveryMode, kept.pinDeliveryBranch, kept.pinDeliveryAddress),
  statement: (kept.statementDeliveryMode ?? "") as Deliveries["statement"],
});

/** What was said when the card was applied for, to begin with. */
export const newDeliveries = ({ application }: StepContext): Deliveries =>
  deliveriesOf(application.tracked!.summary.creditCardSummaryResponse?.creditCardAccount);

export async function fetchDeliveries({ application }: StepContext): Promise<Deliveries | undefined> {
  const kept: Kept = await baseService.fetch({ url, optional: true }, application.tracked!);
  return kept.cardDeliveryMode ? deliveriesOf(kept) : undefined;
}

/** Without them there are still the branches, and any other address. */
export async function fetchDeliveryAddresses({ applicantId }: StepContext): Promise<ApplicantAddresses> {
  const addresses = await unlessFailed(() => fetchPartyAddresses<ApplicantAddress>(applicantId, { showMessage: false }), []);
  const latest = (wanted: string) => addresses.findLast(({ type, status }) => type === wanted && status !== "PAST")?.postalAddress;
  return { HOME: latest("RES"), POSTAL: latest("PST") };
}

/** The address to which something goes, as far as it is known. */
export function addressOf(
  { mode, branch, temporary }: Delivery,
  own: ApplicantAddresses,
  branches: readonly Branch[],
): ApplicantAddress | undefined {
  if (mode === "HOME" || mode === "POSTAL") return own[mode];
  if (mode === "CURRENT_ADDRESS") return postalAddressOf(temporary);
  const found = branches.find(({ id }) => id === branch)?.branchAddress?.postalAddress;
  if (!found) return undefined;
  const { line1, line2, city, state, country, zipCode } = found;
  return { line1, line2: line2 ?? "", city, state: state ?? "", country, postalCode: zipCode ?? "" };
}

/** One that was chosen before it goes elsewhere after all doesn't count. */
const branchOf = ({ mode, branch }: Delivery): string | undefined => (mode === "BRANCH" && branch) || undefined;

export async function saveDeliveries(
  { card, pin, statement }: Deliveries,
  { application }: StepContext,
  own: ApplicantAddresses,
  branches: readonly Branch[],
): Promise<void> {
  const body = {
    cardDeliveryMode: card.mode,
    cardDeliveryBranch: branchOf(card),
    cardDeliveryAddress: addressOf(card, own, branches),
    pinDeliveryMode: pin.mode,
    pinDeliveryBranch: branchOf(pin),
    pinDeliveryAddress: addressOf(pin, own, branches),
    statementDeliveryMode: statement,
  };
  await baseService.update({ url, body }, application.tracked!);
}
