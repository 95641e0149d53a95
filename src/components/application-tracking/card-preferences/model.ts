import { runInAction } from "mobx";
import { showMessages } from "@/base-models/messages";
import { asOnCard } from "@/base-models/plain-text";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { StepContext } from "@/components/origination/step";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import type { ApplicationHolder } from "@/records/applications";
import { nls } from "./texts";

/** A design that the card can have. */
export interface Design {
  contentId: string;
  title: string;
}

interface Key {
  value: string | null;
  displayValue: string;
}

/** A cardholder's preferences for their card. */
interface PreferencesRecord {
  embossName: string | null;
  /** True if the holder has chosen the name on the card. */
  userSpecifiedEmbossName: boolean;
  cardBackgroundId: string | null;
  companionCardBackgroundId: string | null;
  partyId: Key;
  applicantRelationshipType: ApplicationHolder["applicantRelationshipType"];
  documentId: Key;
  externalReferenceId: Key;
}

export interface HolderCard {
  holder: ApplicationHolder;
  embossName: string;
  cardBackgroundId: string;
  /** A picture for the card that hasn't been uploaded yet. */
  picture: File[];
  /** The preferences that are stored at the bank. */
  held: PreferencesRecord;
}

interface CardPreferences {
  cards: HolderCard[];
}

const url = "submissions/{submissionId}/applications/{applicationId}/cardHolderPreferences";

const key = (value: string | null = null): Key => ({ value, displayValue: "" });

const nothing = ({ applicantId, applicantRelationshipType }: ApplicationHolder): PreferencesRecord => ({
  embossName: "",
  userSpecifiedEmbossName: false,
  cardBackgroundId: null,
  companionCardBackgroundId: null,
  partyId: key(applicantId.value),
  applicantRelationshipType,
  documentId: key(),
  externalReferenceId: key(),
});

const cardOf = (holder: ApplicationHolder, held: PreferencesRecord): HolderCard => ({
  holder,
  embossName: held.embossName ?? "",
  cardBackgroundId: held.cardBackgroundId ?? "",
  picture: [],
  held,
});

export const isPrimary = ({ applicantRelationshipType }: ApplicationHolder): boolean => applicantRelationshipType === "APPLICANT";

/** Returns the primary applicant, followed by the holders of add-on cards. Co-applicants get no card. */
const holdersOf = ({ application }: StepContext): ApplicationHolder[] => {
  const { coApplicants = [] } = application.tracked!.summary;
  return [...coApplicants.filter(isPrimary), ...coApplicants.filter((holder) => holder.applicantRelationshipType === "ADDON_CARDHOLDER")];
};

export const newPreferences = (about: StepContext): CardPreferences => ({
  cards: holdersOf(about).map((holder) => cardOf(holder, nothing(holder))),
});

const designIds = ({ application: { offer } }: StepContext): string[] => offer?.terms?.standardFeature?.backGroundContentId ?? [];

/** True if the holders can choose from designs. Otherwise, all cards look the same. */
export const canDiffer = (about: StepContext): boolean => designIds(about).length > 0;

/** Reads the designs that the bank offers for this card. */
export async function fetchDesigns(about: StepContext): Promise<readonly Design[]> {
  const { submissionId } = about;
  const backGroundContentIds = designIds(about);
  if (!backGroundContentIds.length) return [];
  const { backGroundContentDTOs = [] }: { backGroundContentDTOs?: Design[] } = await baseService.add(
    {
      url: "submissions/{submissionId}/creditCardApplications/backGroundContent",
      body: { backGroundContentIds },
      readOnly: true,
    },
    { submissionId },
  );
  return backGroundContentDTOs;
}

export async function fetchPreferences(about: StepContext): Promise<CardPreferences | undefined> {
  const kept: Partial<PreferencesRecord>[] = await fetchList("creditCardHolderPreferencesDTO", { url }, about.application.tracked!);
  if (!kept.length) return undefined;
  return {
    cards: holdersOf(about).map((holder) => {
      const own = kept.findLast(
        ({ partyId, applicantRelationshipType }) =>
          applicantRelationshipType === holder.applicantRelationshipType &&
          // There is only one primary applicant, who may be stored under another ID.
          (isPrimary(holder) || partyId?.value === holder.applicantId.value),
      );
      return cardOf(holder, { ...nothing(holder), ...own });
    }),
  };
}

/** True if the holder has chosen anything. The name and the design are then mandatory. */
export const isCustomized = ({ embossName, cardBackgroundId, picture, held }: HolderCard): boolean =>
  !!(embossName || cardBackgroundId || picture.length || held.documentId.value);

/** True if something was chosen for the card, but the name or the design is missing. */
export const isUnfinished = (card: HolderCard): boolean => isCustomized(card) && !(card.embossName && card.cardBackgroundId);

async function recordOf({ holder, embossName, cardBackgroundId, picture: [file], held }: HolderCard): Promise<PreferencesRecord> {
  const content = file && (await uploadOnce(file, { fields: pictureOf(holder.applicantId) }));
  return {
    ...held,
    embossName: asOnCard(embossName) || (held.embossName ? "" : held.embossName), // stays null after the preferences were deleted
    userSpecifiedEmbossName: !!embossName,
    cardBackgroundId: cardBackgroundId || null,
    ...(content && { documentId: key(content.contentId.value), externalReferenceId: key(content.documentId?.value) }),
  };
}

const pictureOf = ({ value: ownerId }: Identifier) => ({ documentTypeId: "IMAGE_ON_CARD", documentNatureType: "OPTIONAL", ownerId });

async function keep(card: HolderCard, record: PreferencesRecord, { application }: StepContext): Promise<void> {
  await baseService.update({ url, body: record }, application.tracked!);
  runInAction(() => Object.assign(card, cardOf(card.holder, record)));
}

/** Sends the cards that have changed. Each holder has a separate record, so after a failure only the remaining ones are sent again. */
export async function savePreferences({ cards }: CardPreferences, about: StepContext): Promise<void> {
  const hasPictures = cards.some(({ picture }) => picture.length);
  for (const card of cards) {
    const record = await recordOf(card);
    if (JSON.stringify(record) !== JSON.stringify(card.held)) await keep(card, record, about);
  }
  if (hasPictures) showMessages(null, [nls.successMessage], "SUCCESS");
}

/** Deletes the holder's preferences, so that they get the standard card. */
export async function deletePreferences(card: HolderCard, about: StepContext): Promise<void> {
  await keep(card, { ...nothing(card.holder), embossName: null }, about);
  const { value: id } = card.holder.applicantId;
  about.onPartSaved?.((sent) => {
    const { cards } = sent as CardPreferences;
    cards[cards.findIndex(({ holder }) => holder.applicantId.value === id)] = card;
  });
}
