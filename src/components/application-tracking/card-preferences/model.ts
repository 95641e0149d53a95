import { runInAction } from "mobx";
import { showMessages } from "@/base-models/messages";
import { asOnCard } from "@/base-models/plain-text";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { StepContext } from "@/components/origination/step";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import type { ApplicationHolder } from "@/records/applications";
import { nls } from "./texts";

/** What a card can look like. */
export interface Design {
  contentId: string;
  title: string;
}

interface Key {
  value: string | null;
  displayValue: string;
}

/** How one of the holders would like to have his card, as the bank keeps it. */
interface PreferencesRecord {
  embossName: string | null;
  /** He has said so himself. */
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
  /** A picture for the card that is still to be sent. */
  picture: File[];
  /** What the bank has. */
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

/** The applicant first; whoever only applies with him gets no card by that. */
const holdersOf = ({ application }: StepContext): ApplicationHolder[] => {
  const { coApplicants = [] } = application.tracked!.summary;
  return [...coApplicants.filter(isPrimary), ...coApplicants.filter((holder) => holder.applicantRelationshipType === "ADDON_CARDHOLDER")];
};

export const newPreferences = (about: StepContext): CardPreferences => ({
  cards: holdersOf(about).map((holder) => cardOf(holder, nothing(holder))),
});

const designIds = ({ application: { offer } }: StepContext): string[] => offer?.terms?.standardFeature?.backGroundContentId ?? [];

/** A card that comes in no design looks like every other. */
export const canDiffer = (about: StepContext): boolean => designIds(about).length > 0;

/** The designs in which the bank offers this card. */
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
          (isPrimary(holder) || partyId?.value === holder.applicantId.value), // there is one applicant, whatever his key is there
      );
      return cardOf(holder, { ...nothing(holder), ...own });
    }),
  };
}

/** Whether the holder has said anything: then name and design are needed. */
export const isCustomized = ({ embossName, cardBackgroundId, picture, held }: HolderCard): boolean =>
  !!(embossName || cardBackgroundId || picture.length || held.documentId.value);

/** Something was said of the card, but not yet all that it needs. */
export const isUnfinished = (card: HolderCard): boolean => isCustomized(card) && !(card.embossName && card.cardBackgroundId);

async function recordOf({ holder, embossName, cardBackgroundId, picture: [file], held }: HolderCard): Promise<PreferencesRecord> {
  const content = file && (await uploadOnce(file, { fields: pictureOf(holder.applicantId) }));
  return {
    ...held,
    embossName: asOnCard(embossName) || (held.embossName ? "" : held.embossName), // one that was deleted stays so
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

/** Sends what has changed. Each holder has a record of his own: one that the bank has got isn't sent again. */
export async function savePreferences({ cards }: CardPreferences, about: StepContext): Promise<void> {
  const hasPictures = cards.some(({ picture }) => picture.length);
  for (const card of cards) {
    const record = await recordOf(card);
    if (JSON.stringify(record) !== JSON.stringify(card.held)) await keep(card, record, about);
  }
  if (hasPictures) showMessages(null, [nls.successMessage], "SUCCESS");
}

/** The holder gets the usual card. */
export async function deletePreferences(card: HolderCard, about: StepContext): Promise<void> {
  await keep(card, { ...nothing(card.holder), embossName: null }, about);
  const { value: id } = card.holder.applicantId;
  about.onPartSaved?.((sent) => {
    const { cards } = sent as CardPreferences;
    cards[cards.findIndex(({ holder }) => holder.applicantId.value === id)] = card;
  });
}
