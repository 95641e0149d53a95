/*
 * Asks whether an applicant is protected as a member of the armed forces or a dependent, and shows
 * the answer as rows. `newMilitaryStatus` makes the unanswered state, and `MilitaryStatusFields`
 * changes this object in place. The date and the reference number belong to the answer: they are
 * only asked for if it is true, and a change of the answer empties both.
 */
import { observer } from "mobx-react-lite";
import { getDate } from "@/base-models/dates";
import { yesOrNo } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import styles from "./military-status.module.css";
import { nls } from "./military-status.texts";

/** An applicant's protection by law, because they or a relative serve in the armed forces. */
export interface MilitaryStatus {
  /**
   * Null until the applicant has answered, so that neither statement is chosen in advance.
   */
  protected: boolean | null;
  /** Date since when the protection applies. `referenceNo` is its reference number. */
  effectiveDate: string;
  referenceNo: string;
}

export const newMilitaryStatus = (): MilitaryStatus => ({ protected: null, effectiveDate: "", referenceNo: "" });

const statements = [
  { value: true, label: `${nls.member}\n${nls.or}\n${nls.dependent}` },
  { value: false, label: nls.neither },
];

/**
 * A reference number has to start with a letter or digit. Spaces, slashes and hyphens may follow,
 * so "AB-12/3" is accepted and "-12" is not. The rule returns false if there is no error.
 */
export const MilitaryStatusFields = observer(({ status }: { status: MilitaryStatus }) => (
  <FormSection heading={nls.militaryDisclosure} help={nls.militaryDisclosureText}>
    <div className={styles.statements}>
      <RadioField
        label={nls.selectMilitaryDisclosure}
        options={statements}
        {...field(status, "protected", () => Object.assign(status, { effectiveDate: "", referenceNo: "" }))}
      />
    </div>
    {status.protected && (
      <>
        <DateField label={nls.scraDate} max={getDate()} required={nls.messages.scraDate} {...field(status, "effectiveDate")} />
        <TextField
          label={nls.scraRefNo}
          maxLength={20}
          required={nls.messages.scraRefNo}
          rule={(number) => !/^[a-z\d][a-z\d /-]*$/i.test(number) && nls.messages.scraRefNo}
          {...field(status, "referenceNo")}
        />
      </>
    )}
  </FormSection>
));

export const militaryRows = (status: MilitaryStatus): SectionedRows => [
  { label: nls.armedForcesMember, value: yesOrNo(status.protected) },
  { label: nls.scraDate, value: status.effectiveDate },
  { label: nls.scraRefNo, value: status.referenceNo },
];
