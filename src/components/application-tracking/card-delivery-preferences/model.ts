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

/** How the card or the PIN is delivered. */
export interface Delivery {
  mode: DeliveryMode;
  branch: string;
  /** The address for `CURRENT_ADDRESS`, where the holder is staying for a while. */
  temporary: AddressEntry;
}

export interface Deliveries {
  card: Delivery;
  pin: Delivery;
  statement: keyof typeof nls.statementModes | "";
}

/** The applicant's home address and postal address. */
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

/** Returns the choices that were made during the application, as initial values. */
export const newDeliveries = ({ application }: StepContext): Deliveries =>
  deliveriesOf(application.tracked!.summary.creditCardSummaryResponse?.creditCardAccount);

export async function fetchDeliveries({ application }: StepContext): Promise<Deliveries | undefined> {
  const kept: Kept = await baseService.fetch({ url, optional: true }, application.tracked!);
  return kept.cardDeliveryMode ? deliveriesOf(kept) : undefined;
}

/** Reads the applicant's home address and postal address. Without them, a branch or another address can still be chosen. */
export async function fetchDeliveryAddresses({ applicantId }: StepContext): Promise<ApplicantAddresses> {
  const addresses = await unlessFailed(() => fetchPartyAddresses<ApplicantAddress>(applicantId, { showMessage: false }), []);
  const latest = (wanted: string) => addresses.findLast(({ type, status }) => type === wanted && status !== "PAST")?.postalAddress;
  return { HOME: latest("RES"), POSTAL: latest("PST") };
}

/** Returns the address to which something is delivered. Undefined if it isn't known. */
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

/** Returns the chosen branch. Undefined if something is delivered elsewhere, even if a branch was chosen before. */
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
