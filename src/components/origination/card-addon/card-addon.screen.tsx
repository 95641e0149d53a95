/*
 * Asks whether other people get an add-on card and collects the details and home of each. The
 * answer and the list form one `Holders` object, which the functions in `holder` read and save as
 * a whole; saving also opens the card's account if there is none. The applicant's own home is
 * loaded beside it, because a holder can share it instead of giving an address. Changing the
 * answer to no reaches the bank at once if holders were saved before, without waiting for the step
 * to be submitted.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as origination } from "@/resources/nls/origination-generic";
import contactInfo from "../contact-info/contact-info.screen";
import { contactEntryOf, fetchAccommodationTypes, fetchFirstHome } from "../contact-info/model";
import { reviewAddress } from "../contact-info/review-address";
import { nls as contact } from "../contact-info/texts";
import { nls as custom } from "../customize-card/texts";
import { maskedNumber } from "../identity-info/social-security";
import { nls as identity } from "../identity-info/texts";
import { personLists, personRows } from "../primary-registration/person-fields";
import { step } from "../step";
import { type CardAddonSettings, fetchHolders, type Holders, newHolder, saveHolders } from "./holder";
import { HolderFields } from "./holder-fields";
import { nls } from "./texts";

/** The people who get an add-on card. The applicant pays for it. */
export default step({
  settings: {
    ...contactInfo.rules.settings,
    state: true,
    landlord: false,
    housingCost: null,
    wantsPrevious: true,
    asks: ["permanentResidence", "residentCountry"],
    ssn: false,
  } as CardAddonSettings,
  lists: {
    ...personLists,
    accommodations: fetchAccommodationTypes,
    // `null` says that the applicant has no home on record. This must differ from a value that is
    // still loading, because the fields ask for an address in the first case and wait in the
    // second.
    home: async (about) => (await fetchFirstHome(about)) ?? null,
  },
  // Several steps ask for the card holders. A change in one of them resets the others.
  resetOn: ({ application }) => application.cardHolders,
  initialValues: (): Holders => ({ wanted: false, list: [] }),
  read: fetchHolders,
  // A holder who shares the applicant's home needs no date, as none is sent for that address. For
  // anyone else, a missing date means that the residence is unfinished. An empty list, as after a
  // no, is complete.
  isComplete: ({ list }) => list.every(({ sharesHome, residence }) => sharesHome || residence.stayingSince),
  fields: (holders, about, lists) => {
    // An offer without this term counts as allowing no add-on cards. The same number goes into the
    // help text and limits the rows.
    const most = about.application.offer?.terms?.maxAddOnCardAllowed ?? 0;
    const { list } = holders;
    // New rows start as sharing the applicant's home, so an address is asked for only after a no
    // to that question or where no home can be shown.
    return (
      <FormSection help={`${format(custom.addOnInfo1, { noOfCards: most })} ${custom.addOnInfo2}`}>
        <YesNo
          label={custom.isaddOnAllowed}
          {...field(holders, "wanted", (wanted) => {
            // A holder gets a `partyId` by being saved. If nobody in the list has one, there is
            // nothing to withdraw and no request is made.
            const hasSaved = list.some(({ partyId }) => partyId);
            // While `wanted` is false, `saveHolders` sends an empty list and then clears this one
            // as well, so a later yes starts without the earlier people.
            if (!wanted && hasSaved) unlessFailed(() => saveHolders(holders, about)); // withdraws the add-on cards that were already saved
          })}
        />
        {holders.wanted && (
          <RowsField
            label={custom.authorizedUsers}
            add={list.length ? nls.addAnother : undefined}
            min={1}
            max={most}
            openIndex={list.length ? -1 : 0}
            newRow={() => newHolder(about, true)}
            summary={({ person }) => <strong>{format(origination.common.name, person)}</strong>}
            {...field(holders, "list")}
          >
            {(holder) => <HolderFields holder={holder} about={about} lists={lists} />}
          </RowsField>
        )}
      </FormSection>
    );
  },
  save: saveHolders,
  // Holders left in the list are skipped while the answer is no. The `residence` of someone who
  // shares the home is blank, so their address is taken from the applicant's home instead.
  rows: ({ wanted, list }, lists, { settings }) => [
    { label: custom.isaddOnAllowed, value: yesOrNo(wanted) },
    ...(wanted ? list : []).flatMap(({ person, ssn, sharesHome, residence, previous }) => [
      { heading: format(origination.common.name, person) },
      ...personRows(person, lists, settings.asks),
      { label: identity.ssn, value: maskedNumber(ssn) },
      {
        label: contact.resAddr,
        value: reviewAddress(sharesHome && lists.home ? contactEntryOf(lists.home.postalAddress) : residence.address),
      },
      { label: contact.stayingSince, value: residence.stayingSince },
      { label: contact.accomodationType, value: residence.accomodationType, options: lists.accommodations },
      previous && { label: contact.prevResAddr, value: reviewAddress(previous.address) },
      previous && { label: contact.accomodationType, value: previous.accomodationType, options: lists.accommodations },
    ]),
  ],
});
