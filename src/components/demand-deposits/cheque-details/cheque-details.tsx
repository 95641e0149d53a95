import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { childScreen, type Screen } from "@/framework/screen";
import { nls } from "./texts";

/** One cheque or, with both numbers, a range of them. The flow that asks for them gives its own record. */
export interface ChequeNumbers {
  optionSelected: "Number" | "Range";
  startChequeNumber: string;
  endChequeNumber: string;
}

interface Settings {
  /** Whether ranges are offered. */
  ranges: boolean;
  /** What stays of the numbers when the user goes from one cheque to a range. */
  keepsNumber?: boolean;
  help?: string;
}

const { chequeDetails: labels, messages } = nls;

const options = [
  { value: "Number", label: labels.number },
  { value: "Range", label: labels.range },
] as const;

/** The fields for cheque numbers, in the form that a layer offers. */
export const chequeDetails = ({ ranges, keepsNumber, help }: Settings): Screen =>
  childScreen<ChequeNumbers>((cheques) => {
    const reversed = () => Number(cheques.endChequeNumber) < Number(cheques.startChequeNumber) && messages.chequeNumber;
    const number = (member: "startChequeNumber" | "endChequeNumber", label: string) => (
      <TextField
        label={label}
        required={messages.chequeNumber}
        validator="CHEQUE_NUMBER"
        maxLength={12}
        inputMode="numeric"
        help={help}
        rule={member === "endChequeNumber" ? reversed : undefined}
        {...field(cheques, member)}
      />
    );
    const changed = (option: ChequeNumbers["optionSelected"]) => {
      cheques.endChequeNumber = "";
      if (option === "Number" || !keepsNumber) cheques.startChequeNumber = "";
    };
    return (
      <>
        {ranges && <RadioField label={labels.chequeDetails} options={options} {...field(cheques, "optionSelected", changed)} />}
        {cheques.optionSelected === "Range" ? (
          <>
            {number("startChequeNumber", labels.from)}
            {number("endChequeNumber", labels.to)}
          </>
        ) : (
          number("startChequeNumber", labels.chequeNumber)
        )}
      </>
    );
  });
