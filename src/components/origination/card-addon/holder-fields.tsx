/*
 * Shows the fields for one holder of an add-on card: the person, a social security number if the
 * settings ask for it, and the home. The home is either the applicant's own, shown read-only, or a
 * residence to fill in, followed by a previous residence if the holder has one. The fields write
 * straight into the `holder` object that the step later saves, and the observer redraws them when
 * it changes.
 */
import { observer } from "mobx-react-lite";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import type { Readings } from "@/framework/elements/api/forms/flow";
import { type AddressRecord, checkStay, contactEntryOf } from "../contact-info/model";
import { ResidenceFields } from "../contact-info/residence-fields";
import { reviewAddress } from "../contact-info/review-address";
import { nls as contact } from "../contact-info/texts";
import { SocialSecurityField } from "../identity-info/social-security";
import { PersonFields, type PersonLists } from "../primary-registration/person-fields";
import { type AskingHolders, type CardHolder, newHolder } from "./holder";
import { nls } from "./texts";

export interface Lists extends PersonLists {
  accommodations: readonly Enumerated[];
  /**
   * Null if the applicant has no home on record. A holder is then asked for an address even while
   * `sharesHome` is true, and `recordFor` sends that address.
   */
  home: AddressRecord | null;
}

interface Props {
  holder: CardHolder;
  about: AskingHolders;
  /**
   * Each list is wrapped with its own loading state, so a value can be missing for now or its
   * loading can have `failed`.
   */
  lists: Readings<Lists>;
}

/** Fields for the holder of an add-on card, with the home address. */
export const HolderFields = observer(({ holder, about, lists }: Props) => {
  const { accommodations, home } = lists;
  // As long as the applicant's own address is loading, no other address is asked for.
  const sharesHome = holder.sharesHome && home.value !== null && !home.failed;
  // Runs when the answer about sharing the home changes. Both residences go back to their blank
  // state, so an address entered before the change of mind isn't kept.
  const forget = () => {
    // Just the residences are taken from this blank holder. Its `sharesHome` is ignored, and the
    // answer that was just given stands.
    const { residence, previous } = newHolder(about, false);
    Object.assign(holder, { residence, previous });
  };
  return (
    <>
      <PersonFields person={holder.person} asks={about.settings.asks} lists={lists} />
      {about.settings.ssn && <SocialSecurityField required={false} strict help={nls.ssnHelp} {...field(holder, "ssn")} />}
      {home.value && <YesNo label={nls.sameAddress} {...field(holder, "sharesHome", forget)} />}
      {sharesHome ? (
        home.value && <ReadOnly label={nls.address} value={reviewAddress(contactEntryOf(home.value.postalAddress))} />
      ) : (
        <ResidenceFields
          residence={holder.residence}
          about={about}
          accommodations={accommodations}
          heading={contact.resAddr}
          checkStay={(date) => checkStay(holder, about, date)}
        />
      )}
      {holder.previous && (
        <ResidenceFields
          residence={holder.previous}
          about={about}
          accommodations={accommodations}
          heading={contact.prevResAddr}
          help={contact.previousAddressRequiredText}
        />
      )}
    </>
  );
});
