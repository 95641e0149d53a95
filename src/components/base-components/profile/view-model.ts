/*
 * Loads the user's details, decides from the bank's configuration what is shown and what may be
 * changed, and keeps the state of the edit dialog. Retail customers get the details of their
 * party, other users those of their own account, both in the same shape, so that the page needn't
 * distinguish them. A change runs from `edit`, which fills `edited`, through `save`, which sends
 * it and reads the details again.
 */
import { observable } from "mobx";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { PartialResult, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { findComponent } from "@/framework/registry";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { PostalAddress } from "@/records/locations";
import { fetchOwnUser } from "@/records/own-user";
import { contactsOf, fetchOwnContacts, fetchOwnParty, fetchPartyAddresses, type Party } from "@/records/parties";
import { fetchProfileConfiguration, type ProfileConfiguration } from "@/records/profile-configuration";
import { type Edited, editedOf, updateOf } from "./edited";
import { type Attribute, type ContactPoint, downloadPartyDetails, fetchContactInfo, type PhoneNumber, updateUserProfile } from "./model";
import { nls } from "./texts";

interface Found {
  party: Pick<Party, "personalDetails" | "identifications">;
  /**
   * Empty if the configuration couldn't be loaded.
   */
  configuration: Partial<ProfileConfiguration>;
  /** Types of identification that the bank has chosen to show, except those with a row of their own. */
  others?: readonly Enumerated[];
  /**
   * The keys are the attributes, so that a value can be looked up by the attribute being edited.
   */
  values: { EMAIL?: string; PHONENO?: PhoneNumber | string; FAXNO?: PhoneNumber; ADDRESS?: PostalAddress };
}

/**
 * Loads the details of a user who acts for a company or the bank. They have their own name and contacts; the party's don't concern them.
 */
async function fetchActingUser(): Promise<Found | PartialResult<Found>> {
  // The user's own record is indispensable: if that call fails, so does the whole reading.
  // Contacts and configuration may be missing.
  const [{ firstName = "", lastName }, contacts, configuration] = await Promise.all([
    fetchOwnUser(),
    unlessLate(fetchOwnContacts),
    unlessFailed(fetchProfileConfiguration),
  ]);
  const found = {
    party: { personalDetails: { firstName, lastName, fullName: format(nls.name, { firstName, lastName }) } },
    configuration: configuration ?? {},
    values: { EMAIL: contacts?.email, PHONENO: contacts?.mobile },
  };
  // Only undefined counts as a missing configuration; null is treated as an empty one.
  return contacts && configuration !== undefined ? found : new PartialResult(found);
}

/**
 * These have fixed rows on the page. A name that gets such a row has to be added here, or it would
 * appear twice.
 */
const ownPlaces = ["DOB", "PAN", "AADHAAR"];

/**
 * Finds the labels of the remaining configured documents. With DOB and PASSPORT configured, only
 * PASSPORT is left; with DOB alone, the list of types isn't requested.
 */
async function fetchOthers({ personalDetails = [] }: Partial<ProfileConfiguration>): Promise<readonly Enumerated[]> {
  const others = personalDetails.map(({ fieldName }) => fieldName).filter((name) => !ownPlaces.includes(name));
  return others.length ? (await enumeration("identificationType")).filter(({ code }) => others.includes(code)) : [];
}

async function fetchDetails(partyId: string): Promise<Found | PartialResult<Found>> {
  // Without a party ID there's no request for contact points. The empty list is truthy, so the
  // result doesn't count as incomplete on that account.
  const [party, contacts, addresses, configuration] = await Promise.all([
    fetchOwnParty(),
    partyId ? unlessLate(() => fetchContactInfo(partyId)) : [],
    unlessLate(() => fetchPartyAddresses("me")),
    unlessFailed(fetchProfileConfiguration),
  ]);
  // Has to wait for the calls above, because it needs the configuration.
  const others = await unlessLate(() => fetchOthers(configuration ?? {}));
  const { email, mobile, phone } = contactsOf(party);
  // The order of the contacts decides, not that of the types: whichever matching contact comes
  // first is used.
  const phoneOf = (...types: string[]) => (contacts || []).find(({ contactType }: ContactPoint) => types.includes(contactType))?.phone;
  // The contact points take precedence over the party's own mobile and phone numbers. The address
  // is the one of type PST, or else the first.
  const found = {
    party,
    configuration: configuration ?? {},
    others,
    values: {
      EMAIL: email,
      PHONENO: phoneOf("MOBILE", "PHONE") ?? mobile ?? phone,
      FAXNO: phoneOf("FAX"),
      ADDRESS: (addresses?.find(({ type }) => type === "PST") ?? addresses?.[0])?.postalAddress,
    },
  };
  // Marks the details as incomplete: missing ones aren't empty, and might be editable
  return contacts && addresses && configuration !== undefined ? found : new PartialResult(found);
}

export type OwnDetails = Found;

const profileEntries = ({ personalDetails = [], contactDetails = [] }: Partial<ProfileConfiguration>) => [
  ...personalDetails,
  ...contactDetails,
];

/** True if the profile shows this detail. If the bank has configured nothing, all are shown. */
export const isProfileMemberShown = ({ configuration }: OwnDetails, name: string): boolean => {
  const entries = profileEntries(configuration);
  return !entries.length || entries.some(({ fieldName }) => fieldName === name);
};

/**
 * Needs an explicit "Y". With nothing configured, all details are shown but none can be changed.
 */
export const mayChange = ({ configuration }: OwnDetails, name: string): boolean =>
  profileEntries(configuration).some(({ fieldName, editable }) => fieldName === name && editable === "Y");

/**
 * `edited` doubles as the state of the dialog: null means closed.
 */
export const profile = ({ dashboard }: ComponentParams) =>
  viewModel({
    isCustomer: configuration.userSegment === "RETAIL",
    details: reading(() =>
      configuration.userSegment === "RETAIL" ? fetchDetails(dashboard.userData.userProfile!.partyId.value) : fetchActingUser(),
    ),
    edited: null as Edited | null,

    opened() {
      dashboard.headerName = nls.heading;
      this.details.read();
    },
    // Requires loaded details. The page offers its edit buttons only inside the loaded content.
    edit(attribute: Attribute) {
      // A new email address applies only after the user has entered a code that was sent there.
      if (attribute === "EMAIL" && findComponent("update-email")) return void dashboard.loadNamed("update-email");
      // A separate observable copy, so that typing doesn't alter the displayed details and
      // cancelling only has to drop it.
      this.edited = observable(editedOf(attribute, this.details.value!.values[attribute]));
    },
    cancel() {
      this.edited = null;
    },
    async save() {
      // If this fails, the lines below don't run: the dialog stays open with the user's input, and
      // no success is reported.
      await updateUserProfile(updateOf(this.edited!));
      this.edited = null;
      // Shows what the bank now has on record, rather than assuming that it equals the input.
      this.details.read();
      showMessages(null, [nls.successMessage], "SUCCESS");
    },
    download: () => downloadPartyDetails(),
  });
