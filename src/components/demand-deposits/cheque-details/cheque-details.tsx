import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { childScreen, type Screen } from "@/framework/screen";
import { nls } from "./texts";

/** A cheque or, with both numbers, a range of cheques. The flow that contains the fields passes its own record. */
export interface ChequeNumbers {
  optionSelected: "Number" | "Range";
  startChequeNumber: string;
  endChequeNumber: string;
}

interface Settings {
  /** True if the user can enter a range. */
  ranges: boolean;
  /** True if the number stays when the user switches from one cheque to a range. */
  keepsNumber?: boolean;
  help?: string;
}

const { chequeDetails: labels, messages } = nls;

const options = [
  { value: "Number", label: labels.number },
  { value: "Range", label: labels.range },
] as const;

/** Creates the fields for cheque numbers, with the layer's settings. */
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
