import { unlessFailed } from "@/base-models/calls/unless-failed";
import { asOnCard } from "@/base-models/plain-text";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { fetchContent, uploadOnce } from "@/framework/elements/api/calls/contents";
import type { ApplicationKeys } from "@/records/applications";

/** One of the things that an offer asks about the use of the account. */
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

/** The debit card that a holder would like. */
export interface HolderCard {
  productIdent: string;
  embossName: string;
  backGroundImg: string;
  /** A picture for the card that is still to be sent. */
  picture: File[];
  /** The one that the bank has. */
  documentId?: Identifier;
  documentContentRefId?: Identifier;
  documentName: string;
}

export interface OfferedPreferences {
  /** By the question's id. */
  answers: Record<string, boolean | string>;
  card: HolderCard;
  /** Of who holds the account with the applicant, if somebody does. */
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

/** What the chosen offer asks of its holders. */
export async function fetchAsked(place: ApplicationKeys): Promise<{ questions: readonly AccountQuestion[]; hasCard: boolean }> {
  const configuration = await fetchConfiguration(place);
  return { questions: questionsOf(configuration), hasCard: !!configuration.accountHolderPreferenceDTO?.length };
}

export const fetchCardFeatures = (place: ApplicationKeys): Promise<readonly CardFeature[]> =>
  fetchList("debitCardFeatureList", { url: `${url}/debitCardFeatures` as const }, place);

export const newCard = (): HolderCard => ({ productIdent: "", embossName: "", backGroundImg: "", picture: [], documentName: "" });

/** What a file is called only helps. */
const nameOf = async (id: string): Promise<string> => (await unlessFailed(() => fetchContent(id, { showMessage: false })))?.title ?? "";

/** Some banks write yes and no as texts, too. */
const asTyped = (answer: boolean | string, type: AccountQuestion["answerDataType"]) =>
  type === "BOOLEAN" ? `${answer}`.toLowerCase() === "true" : answer;

/** What the bank holds: nothing where the holders are still to be asked. */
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

/** The pictures go first: the cards name them. */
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
