/*
 * Builds the form step in which applicants answer an offer's questions and choose their debit
 * cards. What the offer asks is loaded apart from the answers and decides which sections appear,
 * while the entries live in one preferences object that the fields, the completeness check, the
 * saving and the summary rows share. Cards belong to applicants by position, so everything that
 * handles them goes through `cardsOf`, which leaves out the second card when there is one
 * applicant.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as origination } from "@/resources/nls/origination-generic";
import type { Application } from "../application";
import { step } from "../step";
import { CardFields, cardOptions } from "./card-fields";
import { fetchAsked, fetchCardFeatures, fetchOffered, newCard, type OfferedPreferences, saveOffered } from "./offered-model";
import { nls } from "./texts";

/** Returns the heading of a card. It contains the holder's name if there are several. */
const headingOf = ({ applicants }: Application, at: number) =>
  applicants.length > 1 ? format(nls.debitCardOf, { name: format(origination.common.name, applicants[at]!) }) : nls.debitCard;

/** Returns the applicants' cards, in the order of the applicants. There are two applicants at most. */
const cardsOf = ({ card, second }: OfferedPreferences, { applicants }: Application) => [card, second].slice(0, applicants.length);

/**
 * The questions and debit cards of the chosen offer, for markets where the offer decides what applicants are asked. If it asks for nothing,
 * the step is already done.
 */
export default step({
  lists: {
    asked: fetchAsked,
    features: fetchCardFeatures,
    designs: () => enumeration("debitCardDesign"),
  },
  settled: [{ name: "second", by: ({ application }) => application.applicants[1]?.applicantId }],
  // `newCard` runs once for each holder, so the two cards share neither their object nor their
  // list of pictures.
  initialValues: (): OfferedPreferences => ({ answers: {}, card: newCard(), second: newCard() }),
  read: fetchOffered,
  // An empty first card counts as complete, since an offer without cards leaves it that way. Once
  // the first applicant has chosen, the others must follow: with two applicants, "A" and "" is
  // incomplete, "A" and "B" is complete.
  isComplete: (preferences, { application }) =>
    !preferences.card.productIdent || cardsOf(preferences, application).every(({ productIdent }) => productIdent),
  // The fields are bound to the answers by question ID. The boolean cast relies on `fetchOffered`,
  // which converts the stored answers of BOOLEAN questions, even if the bank sent them as text.
  fields: (preferences, { application }, { asked, features, designs }) => (
    <Loaded reading={asked} needed>
      {({ questions, hasCard }) => (
        <>
          {!questions.length && !hasCard && <p>{nls.nothingAsked}</p>}
          {questions.length > 0 && (
            <FormSection heading={nls.activityProfile}>
              {questions.map(({ questionId, question, answerDataType }) =>
                answerDataType === "BOOLEAN" ? (
                  <YesNo key={questionId} label={question} {...field(preferences.answers as Record<string, boolean>, questionId)} />
                ) : (
                  <TextField
                    key={questionId}
                    label={question}
                    maxLength={100}
                    required
                    {...field(preferences.answers as Record<string, string>, questionId)}
                  />
                ),
              )}
            </FormSection>
          )}
          {hasCard &&
            cardsOf(preferences, application).map((card, at) => (
              <CardFields
                key={application.applicants[at]!.applicantId}
                card={card}
                heading={headingOf(application, at)}
                features={features}
                designs={designs}
              />
            ))}
        </>
      )}
    </Loaded>
  ),
  // With a single applicant, the blank second card is cut off here and so never reaches the bank.
  save: (preferences, about) => saveOffered(about, preferences.answers, cardsOf(preferences, about.application)),
  rows: (preferences, { asked, features, designs }, { application }) => [
    !asked.questions.length && !asked.hasCard && { label: nls.choices, value: nls.nothingAsked },
    ...asked.questions.map(({ questionId, question }) => {
      // The type is tested, not the truth of the value, so that an answer of false still appears
      // as a no. Texts and missing answers pass through unchanged.
      const answer = preferences.answers[questionId];
      return { label: question, value: typeof answer === "boolean" ? yesOrNo(answer) : answer };
    }),
    ...cardsOf(preferences, application).flatMap(({ productIdent, backGroundImg, embossName, picture, documentName }, at) => {
      // A picture chosen in this form takes precedence over the name of the stored one, as saving
      // will replace it.
      return [
        { heading: headingOf(application, at) },
        { label: nls.cardType, value: productIdent, options: cardOptions(features) },
        { label: nls.cardDesign, value: backGroundImg, options: designs },
        { label: nls.embossName, value: embossName },
        { label: nls.document, value: picture[0]?.name ?? documentName },
      ];
    }),
  ],
});
