import { observer } from "mobx-react-lite";
import { withLabel } from "@/base-models/formatters";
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

/** Also of a factor that the bank offers no more. */
const nameOf = (factor: LevelChoice["first"]) => factor && factorName(factor);

interface Props {
  name: string;
  choice: LevelChoice;
  factors: Factors;
}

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
        options={factors}
        named={nameOf}
        required={!!choice.second && labels.level1Null}
        {...field(choice, "first")}
      />
      {choice.first === "SEC_QUE" && <QuestionCount {...field(choice, "firstQuestions")} />}
    </div>
    <div>
      <SelectField label={withLabel(name, labels.level2)} options={factors} named={nameOf} {...field(choice, "second")} />
      {choice.second === "SEC_QUE" && <QuestionCount {...field(choice, "secondQuestions")} />}
    </div>
  </>
));
