/*
 * Shows the fields for one employment and changes the given `Job` in place. The type decides what
 * follows: `statusesOf` and `mayHaveEmployer` tell whether a status and an employer are asked for,
 * and a change to another type clears the entries made for the old one. The employer is either
 * chosen from the bank's list or typed as text, and in both cases ends up in `employerName`.
 * Choosing from the list also calls `changeEmployer`, which clears the details of the stored
 * employer.
 */
import { observer } from "mobx-react-lite";
import { Fragment, useState } from "react";
import type { Enumerated } from "@/base-models/calls/enumeration";
import type { Reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField, type DateFieldProps } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { AddressInput } from "@/framework/elements/api/places/address-input";
import { type AskingJobs, changeEmployer, changeKind, isOther, type Job, type JobType, mayHaveEmployer, statusesOf } from "./job";
import { nls } from "./texts";

interface Props {
  job: Job;
  about: AskingJobs;
  types: Reading<readonly JobType[]>;
  /**
   * If there is no list, or it turns out to be empty, the employer's name is typed into a text
   * field.
   */
  employers?: Reading<readonly Enumerated[]>;
  /** Checks the start date, and returns an error message. */
  checkStart?: DateFieldProps["check"];
  /** True if the employment has ended. */
  ended?: boolean;
}

/**
 * Dates in ISO format sort like text, so "2031-02-01" is greater than "2030-12-31". An empty date
 * gives no error here.
 */
const notToCome = (date: string): string | false =>
  date > getDate("ISO_DATE") && format(nls.messages.employmentStartdateError, { currdate: formatDate(getDate()) });

/** Fields for one employment. */
export const JobFields = observer(({ job, about, types, employers, checkStart, ended }: Props) => {
  const { details, listed, Since } = about.settings;
  const statuses = statusesOf(job, types.value ?? [], about);
  // The type before a change. `changeKind` runs only if there was one, so the first choice of a
  // type clears nothing.
  const { type } = job;
  const required = !isOther(job) && nls.messages.employerName;
  return (
    <>
      <SelectField
        label={nls.occupationType}
        options={types}
        required={nls.messages.occupationType}
        hideIfEmpty
        {...field(job, "type", () => void (type && changeKind(job, about)))}
      />
      {statuses.length > 0 && (
        <SelectField label={nls.occupationStatus} options={statuses} required={nls.messages.occupationStatus} {...field(job, "status")} />
      )}
      {type && mayHaveEmployer(job, about) && (
        <Fragment key={job.type}>
          {listed && employers && employers.value?.length !== 0 ? (
            <ListedEmployer job={job} employers={employers} required={required} onOther={() => changeEmployer(job, about)} />
          ) : (
            <Employer job={job} required={required} />
          )}
          {details && (
            <>
              <TextField label={nls.designation} maxLength={80} {...field(job, "designation")} />
              <AmountInput
                label={nls.grossAnnualSalary}
                currency={job.grossAnnualSalary.currency}
                {...field(job.grossAnnualSalary, "amount")}
              />
              {!isOther(job) && (
                <>
                  <strong style={{ gridColumn: "1 / -1" }}>{nls.employerAddress}</strong>
                  <AddressInput key={job.knownOf} address={job.employerAddress} />
                </>
              )}
            </>
          )}
        </Fragment>
      )}
      <Since label={nls.startDate} required={nls.messages.startDate} rule={notToCome} check={checkStart} {...field(job, "startDate")} />
      {!job.primary && (
        <DateField
          label={nls.endDate}
          required={ended && nls.messages.endDate}
          min={job.startDate}
          max={getDate()}
          {...field(job, "endDate")}
        />
      )}
    </>
  );
});

interface EmployerProps {
  job: Job;
  /** The error if the employer's name is missing. False if the name is optional. */
  required: string | false;
  label?: string;
}

const Employer = ({ job, required, label = nls.employerName }: EmployerProps) => (
  <TextField label={label} maxLength={80} required={required} {...field(job, "employerName")} />
);

const other = "OTHERS";

interface ListedProps extends EmployerProps, Required<Pick<Props, "employers">> {
  /** Called when another employer was chosen. */
  onOther: () => void;
}

/** Fields to choose an employer from the bank's list, or to enter another name. */
const ListedEmployer = observer(({ job, employers, required, onOther }: ListedProps) => {
  // Remembers that "OTHERS" was chosen while the name is still empty. Without it, the text field
  // for the name would not appear.
  const [named, setNamed] = useState(false);
  const isListed = employers.value?.some(({ code }) => code === job.employerName);
  // With "E1" in the list, the name "E1" is shown as chosen, while "Corner Shop" is shown as
  // "OTHERS" with the name in the text field. An empty name leaves the choice open unless "OTHERS"
  // was picked.
  const chosen = named || (job.employerName && !isListed) ? other : job.employerName;
  return (
    <>
      <SelectField
        label={nls.employerName}
        options={employers}
        required={required}
        value={chosen}
        onChange={(code) => {
          setNamed(code === other);
          job.employerName = code === other ? "" : code;
          // Has to come after the assignment, since `changeEmployer` compares the new name with
          // `knownOf`. If it clears `knownOf`, the address fields get another key and are mounted
          // anew.
          onOther();
        }}
      />
      {chosen === other && <Employer job={job} required={required} label={nls.companyOrEmployerName} />}
    </>
  );
});
