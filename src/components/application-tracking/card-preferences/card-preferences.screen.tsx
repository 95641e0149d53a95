/*
 * Edits one card per holder: the primary applicant's fields stand open, while the card of each
 * other holder folds out of a button. `fetchPreferences` or `newPreferences` supplies the `cards`,
 * the fields write into these objects, and `savePreferences` sends those that changed. A closed
 * card has no mounted fields, so `useOpenedForFaults` adds a check of its own to the form's
 * tracker. Deleting a holder's preferences updates the stored record at once, without waiting for
 * the step to be saved.
 */
import { Button } from "@mantine/core";
import { IconCircleCheckFilled } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { useContext, useId, useLayoutEffect, useState } from "react";
import { flushSync } from "react-dom";
import type { Reading } from "@/base-models/calls/reading";
import { type StepContext, step } from "@/components/origination/step";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Tracker } from "@/framework/elements/api/fields/validation-group";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { holderName } from "../holder-name";
import styles from "./card-preferences.module.css";
import { HolderCardFields } from "./holder-card-fields";
import {
  canDiffer,
  type Design,
  deletePreferences,
  fetchDesigns,
  fetchPreferences,
  type HolderCard,
  isPrimary,
  isUnfinished,
  newPreferences,
  savePreferences,
} from "./model";
import { nls } from "./texts";

/** The step in which the applicant chooses the names and designs of the cards. */
export default step({
  lists: { designs: fetchDesigns },
  initialValues: newPreferences,
  read: fetchPreferences,
  optional: true,
  fields: ({ cards }, about, { designs }) => {
    const others = cards.filter(({ holder }) => !isPrimary(holder));
    // With no designs in the offer's terms, only the headings appear and nothing can be entered.
    if (!canDiffer(about))
      return (
        <>
          <FormSection heading={nls.cardTypePrimary}>{null}</FormSection>
          {others.length > 0 && <FormSection heading={nls.addOn}>{null}</FormSection>}
        </>
      );
    return (
      <>
        {cards
          .filter(({ holder }) => isPrimary(holder))
          .map((card) => (
            <FormSection key={card.holder.applicantId.value} heading={nls.cardTypePrimary} help={nls.customizeCard}>
              <HolderCardFields card={card} about={about} designs={designs} />
            </FormSection>
          ))}
        {others.length > 0 && (
          <FormSection heading={nls.addOn} help={nls.selectAddOn}>
            {others.map((card) => (
              <OtherCard key={card.holder.applicantId.value} card={card} about={about} designs={designs} />
            ))}
          </FormSection>
        )}
      </>
    );
  },
  save: savePreferences,
  // Here `designs` is the list itself, whereas `fields` gets a reading that may still be loading.
  // A card without a design, or with one that is no longer in the list, gets an undefined value.
  rows: ({ cards }, { designs }) =>
    cards.flatMap(({ holder, embossName, cardBackgroundId }) => [
      { heading: holderName(holder) },
      { label: nls.nameOnCard, value: embossName },
      { label: nls.cardDesign, value: designs.find(({ contentId }) => contentId === cardBackgroundId)?.title },
    ]),
});

interface Props {
  card: HolderCard;
  about: StepContext;
  designs: Reading<readonly Design[]>;
}

/** Checks a holder's card together with the form, even if its fields are closed. They open if something is missing, and show what it is. */
function useOpenedForFaults(card: HolderCard, setOpen: (open: boolean) => void): void {
  const tracker = useContext(Tracker);
  const id = useId();
  // Whatever `add` returns serves as the effect's cleanup, so the entry is replaced when the card
  // or the tracker changes. Outside a tracker nothing is registered.
  useLayoutEffect(() => {
    const check = () => {
      // A plain state update could render after the check has returned. `flushSync` mounts the
      // fields before that. For example, a name without a design opens the card, while a card with
      // no entries at all stays closed.
      if (isUnfinished(card)) flushSync(() => setOpen(true));
      // True even for an unfinished card, because this entry only opens the fields and leaves it
      // to them to report what is missing.
      return true;
    };
    return tracker?.add({ id, check, clear() {} });
  }, [tracker, card, id, setOpen]);
}

/**
 * The entries live in `card` and not in this component, so closing the fields doesn't discard
 * them.
 */
const OtherCard = observer(({ card, about, designs }: Props) => {
  const [isOpen, setOpen] = useState(false);
  useOpenedForFaults(card, setOpen);
  const { holder, held } = card;
  // Depends on the stored record, not on what is being typed. The tick and the delete button
  // therefore appear only after a save, when `keep` has replaced `held`.
  const isSaved = held.userSpecifiedEmbossName;
  return (
    <>
      <Button
        data-printed
        className={styles.holder}
        variant="subtle"
        title={nls.addOnClickTitle}
        aria-expanded={isOpen}
        rightSection={isSaved && <IconCircleCheckFilled size={18} aria-label={nls.saved} />}
        onClick={() => setOpen(!isOpen)}
      >
        {holderName(holder)}
      </Button>
      {isOpen && (
        <>
          <HolderCardFields card={card} about={about} designs={designs} />
          {isSaved && (
            <CallButton
              variant="subtle"
              color="red"
              title={nls.deleteAddOnPref}
              onClick={async () => {
                await deletePreferences(card, about);
                // Reached only if the deletion succeeded. After a failure the fields stay open.
                setOpen(false);
              }}
              {...clickGuard}
            >
              {nls.deletePreferences}
            </CallButton>
          )}
        </>
      )}
    </>
  );
});
