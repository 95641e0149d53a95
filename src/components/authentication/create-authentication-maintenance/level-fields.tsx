import { observer } from "mobx-react-lite";
import { withLabel } from "@/base-models/formatters";
import { withKept } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import type { Bound } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { AuthenticationFactor } from "@/records/authentication";
import { nls } from "../authentication.texts";
import { factorName } from "../model";

/** What is chosen for a transaction, or for all of a type. */
export interface LevelChoice {
  first: AuthenticationFactor | "";
  firstQuestions: number | null;
  second: AuthenticationFactor | "";
  secondQuestions: number | null;
}

export const noChoice = (): LevelChoice => ({ first: "", firstQuestions: null, second: "", secondQuestions: null });

const { labels, messages } = nls;

type Factors = readonly { value: AuthenticationFactor; label: string }[];

interface Props {
  name: string;
  choice: LevelChoice;
  factors: Factors;
}

/** What was chosen before stays a choice, also where it's offered no more. */
const withChosen = (factors: Factors, chosen: LevelChoice["first"]) => withKept(factors, chosen, chosen && factorName(chosen));

const QuestionCount = (props: Bound<number | null>) => (
  <NumberField
    label={labels.NO_OF_SEC_QUES}
    required={messages.invalidQuestionNumber}
    invalid={messages.invalidQuestionNumber}
    min={1}
    max={5}
    {...props}
  />
);

/** The two levels of a transaction. There is no second without a first. */
export const LevelFields = observer(({ name, choice, factors }: Props) => (
  <>
    <div>
      <SelectField
        label={withLabel(name, labels.level1)}
        options={withChosen(factors, choice.first)}
        required={!!choice.second && labels.level1Null}
        {...field(choice, "first")}
      />
      {choice.first === "SEC_QUE" && <QuestionCount {...field(choice, "firstQuestions")} />}
    </div>
    <div>
      <SelectField label={withLabel(name, labels.level2)} options={withChosen(factors, choice.second)} {...field(choice, "second")} />
      {choice.second === "SEC_QUE" && <QuestionCount {...field(choice, "secondQuestions")} />}
    </div>
  </>
));
