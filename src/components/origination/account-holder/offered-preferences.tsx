import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/origination-generic";
import type { Application } from "../application";
import { step } from "../step";
import { CardFields, cardOptions } from "./card-fields";
import { fetchAsked, fetchCardFeatures, fetchOffered, newCards, type OfferedPreferences, saveOffered } from "./offered-model";
import { nls } from "./texts";

/** Whose card it is, where there are several. */
const headingOf = ({ applicants }: Application, at: number) =>
  applicants.length > 1 ? format(nls.debitCardOf, { name: format(generic.common.name, applicants[at]!) }) : nls.debitCard;

/** What the chosen offer asks of the account's holders, where markets leave that to the offer. Some ask nothing: then the step is done. */
export default step({
  lists: {
    asked: fetchAsked,
    features: fetchCardFeatures,
    designs: () => enumeration("debitCardDesign"),
  },
  basis: ({ application }) => application.applicants.map(({ applicantId }) => applicantId),
  start: (): OfferedPreferences => ({ answers: {}, cards: newCards() }),
  read: fetchOffered,
  complete: ({ cards: [first, ...others] }, { application }) =>
    !first!.productIdent || others.slice(0, application.applicants.length - 1).every(({ productIdent }) => productIdent),
  fields: ({ answers, cards }, { application }, { asked, features, designs }) => (
    <Loaded reading={asked} needed>
      {({ questions, hasCard }) => (
        <>
          {!questions.length && !hasCard && <p>{nls.nothingAsked}</p>}
          {questions.length > 0 && (
            <FormSection heading={nls.activityProfile}>
              {questions.map(({ questionId, question, answerDataType }) =>
                answerDataType === "BOOLEAN" ? (
                  <YesNo key={questionId} label={question} {...field(answers as Record<string, boolean>, questionId)} />
                ) : (
                  <TextField
                    key={questionId}
                    label={question}
                    maxLength={100}
                    required
                    {...field(answers as Record<string, string>, questionId)}
                  />
                ),
              )}
            </FormSection>
          )}
          {hasCard &&
            application.applicants.map(({ applicantId }, at) => (
              <CardFields key={applicantId} card={cards[at]!} heading={headingOf(application, at)} features={features} designs={designs} />
            ))}
        </>
      )}
    </Loaded>
  ),
  save: ({ answers, cards }, about) => saveOffered(about, answers, cards.slice(0, about.application.applicants.length)),
  rows: ({ answers, cards }, { asked, features, designs }, { application }) => [
    !asked.questions.length && !asked.hasCard && { label: nls.choices, value: nls.nothingAsked },
    ...asked.questions.map(({ questionId, question }) => {
      const answer = answers[questionId];
      return { label: question, value: typeof answer === "boolean" ? yesOrNo(answer) : answer };
    }),
    ...application.applicants.flatMap((_, at) => {
      const { productIdent, backGroundImg, embossName, picture, documentName } = cards[at]!;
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
