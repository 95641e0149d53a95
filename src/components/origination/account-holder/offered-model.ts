import { unlessFailed } from "@/base-models/calls/unless-failed";
import { asOnCard } from "@/base-models/plain-text";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { fetchContent, uploadOnce } from "@/framework/elements/api/calls/contents";
import type { ApplicationKeys } from "@/records/applications";

/** A question of the offer about how the account will be used, with the applicant's answer. */
interface AccountQuestion {
  questionId: string;
  question: string;
  answerDataType: "BOOLEAN" | "TEXT";
  answer?: boolean | string;
}

export interface CardFeature {
  debitCardFeatureId: string;
  cardType: string;
  maxLengthToEmboss: number;
}

/** The debit card that an account holder wants. */
export interface HolderCard {
  productIdent: string;
  embossName: string;
  backGroundImg: string;
  /** The picture that was chosen for the card in this form. */
  picture: File[];
  /** ID of the picture that is stored at the bank. */
  documentId?: Identifier;
  documentContentRefId?: Identifier;
  documentName: string;
}

export interface OfferedPreferences {
  /** Answers, by the question's ID. */
  answers: Record<string, boolean | string>;
  card: HolderCard;
  /** The card of the second account holder, if there is one. */
  second: HolderCard;
}

interface Configuration {
  activityProfileRequestDTO?: { activityProfileDetails: { activityProfileQuestionList?: AccountQuestion[] } };
  accountHolderPreferenceDTO?: Partial<HolderCard>[];
}

const url = "submissions/{submissionId}/applicants/{applicantId}/accountConfiguration";

async function fetchConfiguration(place: ApplicationKeys): Promise<Configuration> {
  const held: Configuration | undefined = await fetchRecord("accountConfigDTO", { url, optional: 404 }, place);
  return held ?? {};
}

const questionsOf = ({ activityProfileRequestDTO }: Configuration) =>
  activityProfileRequestDTO?.activityProfileDetails.activityProfileQuestionList ?? [];

/** Reads the questions that the chosen offer has for the account's holders, and whether they can choose a debit card. */
export async function fetchAsked(place: ApplicationKeys): Promise<{ questions: readonly AccountQuestion[]; hasCard: boolean }> {
  const configuration = await fetchConfiguration(place);
  return { questions: questionsOf(configuration), hasCard: !!configuration.accountHolderPreferenceDTO?.length };
}

export const fetchCardFeatures = (place: ApplicationKeys): Promise<readonly CardFeature[]> =>
  fetchList("debitCardFeatureList", { url: `${url}/debitCardFeatures` as const }, place);

export const newCard = (): HolderCard => ({ productIdent: "", embossName: "", backGroundImg: "", picture: [], documentName: "" });

/** Returns the file's title. Empty if it can't be read, as the form works without it. */
const nameOf = async (id: string): Promise<string> => (await unlessFailed(() => fetchContent(id, { showMessage: false })))?.title ?? "";

/** Converts yes/no answers to booleans, as some banks return them as texts. */
const asTyped = (answer: boolean | string, type: AccountQuestion["answerDataType"]) =>
  type === "BOOLEAN" ? `${answer}`.toLowerCase() === "true" : answer;

/** Reads the holders' answers and cards. Undefined if the offer asks for them and nothing has been entered yet. */
export async function fetchOffered(place: ApplicationKeys): Promise<OfferedPreferences | undefined> {
  const configuration = await fetchConfiguration(place);
  const questions = questionsOf(configuration);
  const held = configuration.accountHolderPreferenceDTO ?? [];
  const answers = Object.fromEntries(
    questions.flatMap(({ questionId, answerDataType, answer }) =>
      answer === undefined ? [] : [[questionId, asTyped(answer, answerDataType)]],
    ),
  );
  const isAsked = questions.length > 0 || held.length > 0;
  if (isAsked && !Object.keys(answers).length && !held.some(({ productIdent }) => productIdent)) return undefined;
  const cardOf = async (kept?: Partial<HolderCard>): Promise<HolderCard> => ({
    ...newCard(),
    ...kept,
    documentName: kept?.documentContentRefId ? await nameOf(kept.documentContentRefId.value) : "",
  });
  const [card, second] = await Promise.all([cardOf(held[0]), cardOf(held[1])]);
  return { answers, card, second };
}

/** Saves the answers and cards. The pictures are uploaded first, as the cards contain their IDs. */
export async function saveOffered(
  place: ApplicationKeys,
  answers: OfferedPreferences["answers"],
  cards: readonly HolderCard[],
): Promise<void> {
  const { questions, hasCard } = await fetchAsked(place);
  const accountHolderPreferenceDTO = await Promise.all(
    (hasCard ? cards : []).map(async ({ picture: [file], documentName, embossName, ...others }) => {
      const card = { ...others, embossName: asOnCard(embossName) };
      const content = file && (await uploadOnce(file));
      return content ? { ...card, documentId: content.documentId, documentContentRefId: content.contentId } : card;
    }),
  );
  const activityProfileQuestionList = questions.map((question) => ({ ...question, answer: answers[question.questionId] }));
  const body = {
    accountHolderPreferenceDTO,
    ...(questions.length && { activityProfileRequestDTO: { activityProfileDetails: { activityProfileQuestionList } } }),
  };
  await baseService.add({ url, body }, place);
}
