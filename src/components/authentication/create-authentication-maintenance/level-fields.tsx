/*
 * Shows the fields for the two factors of a transaction, and defines the values they edit.
 * `LevelFields` writes straight into the `choice` it is given, which must be observable for the
 * fields to follow. Choosing "SEC_QUE" at a level adds a field for the number of questions,
 * limited by what is offered.
 */
import { observer } from "mobx-react-lite";
import { format, withLabel } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { AuthenticationFactor } from "@/records/authentication";
import { nls } from "../authentication.texts";
import { factorName } from "../model";

/** The factors that are chosen for a transaction, or for all of a type. */
export interface LevelChoice {
  /**
   * "" means that no factor is chosen. The counts matter only while the factor of the same level
   * is "SEC_QUE".
   */
  first: AuthenticationFactor | "";
  firstQuestions: number | null;
  second: AuthenticationFactor | "";
  secondQuestions: number | null;
}

/**
 * Returns a new object each time, so that no two choices share their values.
 */
export const noChoice = (): LevelChoice => ({ first: "", firstQuestions: null, second: "", secondQuestions: null });

const { labels, messages } = nls;

type Factors = readonly { value: AuthenticationFactor; label: string }[];

/** Returns the name of a factor, also if the bank no longer offers it. */
const nameOf = (factor: LevelChoice["first"]) => factor && factorName(factor);

export interface Offered {
  factors: Factors;
  /**
   * `most` is the upper limit of the count, whereas `least` only decides when the help appears.
   */
  questions: { most: number; least: number };
}

interface Props extends Offered {
  name: string;
  choice: LevelChoice;
}

/**
 * The help warns without blocking: with `least` at 3, it appears from 4 questions on. An empty
 * field counts as 0 and shows none.
 */
const QuestionCount = observer(({ most, least, ...props }: BindingProps<number | null> & Offered["questions"]) => (
  <NumberField
    label={labels.NO_OF_SEC_QUES}
    required={messages.invalidQuestionNumber}
    invalid={messages.invalidQuestionNumber}
    min={1}
    max={most}
    help={(fieldValue(props) ?? 0) > least && format(messages.fewerAnswered, { least })}
    {...props}
  />
));

/** The fields for the two levels of a transaction. The second level requires a first one. */
export const LevelFields = observer(({ name, choice, factors, questions }: Props) => (
  <>
    <div>
      <SelectField
        label={withLabel(name, labels.level1)}
        options={factors}
        storedLabel={nameOf}
        required={!!choice.second && labels.level1Null}
        {...field(choice, "first")}
      />
      {choice.first === "SEC_QUE" && <QuestionCount {...questions} {...field(choice, "firstQuestions")} />}
    </div>
    <div>
      <SelectField label={withLabel(name, labels.level2)} options={factors} storedLabel={nameOf} {...field(choice, "second")} />
      {choice.second === "SEC_QUE" && <QuestionCount {...questions} {...field(choice, "secondQuestions")} />}
    </div>
  </>
));
