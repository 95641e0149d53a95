import { observable } from "mobx";
import { showMessages } from "@/framework/base-models/messages";
import { reading } from "@/framework/elements/api/calls/reading";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/profile";
import { type Edited, editedOf, updateOf } from "./edited";
import {
  type Attribute,
  type ContactPoint,
  downloadPartyDetails,
  fetchAddressInfo,
  fetchContactInfo,
  fetchParty,
  fetchProfileConfig,
  type ProfileConfiguration,
  updateUserProfile,
} from "./model";

async function fetchDetails(partyId: string) {
  const [party, contacts, addresses, configuration] = await Promise.all([
    fetchParty(),
    partyId && unlessFailed(() => fetchContactInfo(partyId)), // the bank's staff belong to no party
    fetchAddressInfo(),
    unlessFailed(fetchProfileConfig),
  ]);
  const phoneOf = (...types: string[]) => (contacts || []).find(({ contactType }: ContactPoint) => types.includes(contactType))?.phone;
  return {
    party,
    configuration: configuration ?? {},
    values: {
      EMAIL: party.personalDetails.email,
      PHONENO: phoneOf("MOBILE", "PHONE") ?? party.personalDetails.mobileNumber,
      FAXNO: phoneOf("FAX"),
      ADDRESS: (addresses.find(({ type }) => type === "PST") ?? addresses[0])?.postalAddress,
    },
  };
}

export type Details = Awaited<ReturnType<typeof fetchDetails>>;

const entriesOf = ({ personalDetails = [], contactDetails = [] }: ProfileConfiguration) => [...personalDetails, ...contactDetails];

/** All is shown where the bank has decided nothing. */
export const isShown = ({ configuration }: Details, name: string): boolean => {
  const entries = entriesOf(configuration);
  return !entries.length || entries.some(({ fieldName }) => fieldName === name);
};

export const mayChange = ({ configuration }: Details, name: string): boolean =>
  entriesOf(configuration).some(({ fieldName, editable }) => fieldName === name && editable === "Y");

export const profile = ({ dashboard }: ComponentParams) =>
  viewModel({
    details: reading(() => fetchDetails(dashboard.userData.userProfile!.partyId.value)),
    edited: null as Edited | null,

    opened() {
      dashboard.headerName = nls.heading;
      this.details.read();
    },
    edit(attribute: Attribute) {
      this.edited = observable(editedOf(attribute, this.details.value!.values[attribute]));
    },
    cancel() {
      this.edited = null;
    },
    async save() {
      await updateUserProfile(JSON.stringify(updateOf(this.edited!)));
      this.edited = null;
      this.details.read();
      showMessages(null, [nls.successMessage], "SUCCESS");
    },
    download: () => downloadPartyDetails("party"),
  });
