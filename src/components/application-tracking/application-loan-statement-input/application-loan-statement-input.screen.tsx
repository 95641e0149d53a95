/*
 * Lets the applicant say whether statements are wanted and, if so, how often and by which
 * channels. The bank keeps the channels as a single `statementType`, while the form works with a
 * list: `fetchStatements` expands the type and `saveStatements` folds the list back into it. The
 * keys of `nls.channels` define the type `Channel`, the checkboxes and the expansion, so a change
 * to those texts changes what is read and offered.
 */
import { enumeration, valuesAsCodes } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import { type StepContext, step } from "@/components/origination/step";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

type Channel = keyof typeof nls.channels;
/**
 * Keeps the order of the texts. "BOTH" isn't among them, as it exists only in the bank's
 * configuration, and it can stand for the whole list only while there are two channels.
 */
const channels = Object.keys(nls.channels) as Channel[];

interface Statements {
  required: boolean;
  frequency: string;
  channels: Channel[];
  /** True if the bank has already stored the choice. */
  settled: boolean;
}

interface Configuration {
  statementRequired?: boolean;
  statementType?: Channel | "BOTH";
  frequency?: string;
}

const url = "submissions/{submissionId}/applications/{applicationId}/configuration";

/** Reads how often statements can be sent. The bank expects the value of an entry instead of its code. */
const fetchFrequencies = async () => valuesAsCodes(await enumeration("frequency?for=loanStatement"));

/**
 * Reads the configuration and the frequencies at the same time. A stored "BOTH" keeps ONLINE and
 * PHYSICAL, "ONLINE" keeps only itself, and a missing type becomes an empty text that matches
 * neither. Without a stored frequency, the first one on offer is proposed.
 */
async function fetchStatements({ application }: StepContext): Promise<Statements> {
  const read: Promise<Configuration> = baseService.fetch({ url, optional: true }, application.tracked!);
  const [{ statementRequired, statementType, frequency }, frequencies] = await Promise.all([read, fetchFrequencies()]);
  return {
    required: !!statementRequired,
    frequency: frequency ?? frequencies[0]?.code ?? "",
    channels: channels.filter((channel) => [channel, "BOTH"].includes(statementType ?? "")),
    settled: statementRequired !== undefined,
  };
}

async function saveStatements(
  { required, frequency, channels: [first, ...others] }: Statements,
  { application }: StepContext,
): Promise<void> {
  // The first channel is sent by its own code unless others follow: ["ONLINE"] gives "ONLINE", and
  // ["ONLINE", "PHYSICAL"] gives "BOTH". If statements aren't wanted, a frequency and channels
  // chosen earlier are left out.
  const configuration: Configuration = required
    ? { statementRequired: true, statementType: others.length ? "BOTH" : first, frequency }
    : { statementRequired: false };
  await baseService.update({ url, body: configuration }, application.tracked!);
}

/** Returns the other channel. It's chosen when the user unticks the only one, as statements need at least one. */
const otherThan = (left: readonly Channel[]): Channel[] => channels.filter((channel) => !left.includes(channel));

/** The step in which the applicant chooses whether to get statements for the loan, how often and by which channels. */
export default step({
  lists: { frequencies: fetchFrequencies },
  initialValues: (): Statements => ({ required: false, frequency: "", channels: [], settled: false }),
  read: fetchStatements,
  // A stored refusal completes the step too, as `settled` only asks whether `statementRequired` is
  // defined, and false is.
  isComplete: ({ settled }) => settled,
  isProposal: true,
  fields: (wanted, _, { frequencies }) => (
    <FormSection>
      <YesNo label={nls.statementRequired} {...field(wanted, "required")} />
      {wanted.required && (
        <>
          <SelectField
            label={nls.frequency}
            options={frequencies}
            required={nls.messages.statementFrequency}
            {...field(wanted, "frequency")}
          />
          <CheckboxGroup
            label={nls.correspondencePref}
            options={optionsOf(nls.channels)}
            required
            value={() => wanted.channels}
            onChange={(chosen) => {
              // The old list is still in place when `otherThan` reads it. If only ONLINE was
              // ticked and the user unticks it, `chosen` is empty and PHYSICAL is set.
              wanted.channels = chosen.length ? chosen : otherThan(wanted.channels);
            }}
          />
        </>
      )}
    </FormSection>
  ),
  save: saveStatements,
  // Leaves out frequency and channels under the same condition as the fields and the saved
  // configuration, so values that don't apply aren't listed.
  rows: ({ required, frequency, channels }, { frequencies }) => [
    { label: nls.statementRequired, value: yesOrNo(required) },
    ...(required
      ? [
          { label: nls.frequency, value: frequency, options: frequencies },
          { label: nls.correspondencePref, value: channels, options: optionsOf(nls.channels) },
        ]
      : []),
  ],
});
