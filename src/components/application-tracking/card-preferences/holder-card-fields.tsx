/*
 * Binds the inputs for one card directly to the `HolderCard` object, so that edits are visible to
 * the step's checks and to saving without a submit of their own. Whether the name and the design
 * are mandatory follows from the card's current content. The design appears only if the list isn't
 * empty, and the picture upload only if the offer's terms don't rule it out.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { StepContext } from "@/components/origination/step";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { downloadContent } from "@/framework/elements/api/calls/contents";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { DesignField } from "./design-field";
import { type Design, type HolderCard, isCustomized } from "./model";
import { nls } from "./texts";

interface Props {
  card: HolderCard;
  about: StepContext;
  designs: Reading<readonly Design[]>;
}

/** The name, design and picture of one holder's card. Holders who choose nothing get the standard card. */
export const HolderCardFields = observer(({ card, about, designs }: Props) => {
  // Computed anew on each render. Typing just a name makes the design mandatory too, and clearing
  // the only entry makes both optional again.
  const needed = isCustomized(card);
  // The ID of the picture that is already stored, as opposed to `card.picture`, which holds files
  // still to be uploaded. A newly picked file can't be downloaded here until it has been saved.
  const { value: picture } = card.held.documentId;
  return (
    <>
      <TextField
        label={nls.nameOnCard}
        maxLength={26}
        required={needed && nls.messages.nameOnCard}
        validator="NAME_ON_CARD"
        invalid={nls.messages.nameOnCard}
        {...field(card, "embossName")}
      />
      <Loaded reading={designs} needed={needed}>
        {(known) =>
          known.length > 0 && (
            <DesignField
              label={nls.cardDesign}
              designs={known}
              required={needed && nls.messages.cardDesign}
              {...field(card, "cardBackgroundId")}
            />
          )
        }
      </Loaded>
      {about.application.offer?.terms?.pictureCardAllowed !== false && (
        <FileInput label={nls.imageOnCard} types={["jpg", "jpeg", "png"]} maxSize={5 * MB} {...field(card, "picture")} />
      )}
      {picture && (
        <CallButton variant="subtle" title={nls.cardImageTitle} onClick={() => downloadContent(picture)}>
          {nls.cardImage}
        </CallButton>
      )}
    </>
  );
});
