import type { OutcomeText } from "@/framework/elements/api/confirm-screen/confirmation";
import type { Instruction } from "@/records/payments";
import { nls } from "./transfer-types.texts";
import { nls as upcoming } from "./upcoming.texts";

interface Kind extends Pick<Instruction, "transactionType"> {
  frequency?: string;
}

/** True if an instruction pays a bill. Bills have payment forms of their own. */
export const isBill = ({ transactionType }: Kind): boolean => transactionType === "BILLPAYMENT";

/**
 * Returns the code for an instruction's type. It says if the payment is repeated and, for a domestic one, the region, e.g.
 * `INDIADOMESTICFT_SI`.
 */
function codeOf(instruction: Kind): string {
  const { transactionType, frequency } = instruction;
  if (isBill(instruction)) return transactionType;
  const kind = transactionType === "DOMESTICFT" ? "INDIADOMESTICFT" : transactionType;
  return `${kind}${frequency ? "_SI" : "_PAYLATER"}`;
}

export const kindOf = (instruction: Kind): string => nls[codeOf(instruction) as "SELFFT_SI"] ?? "";
export const kindInTable = (instruction: Kind): string => nls.table[codeOf(instruction) as "SELFFT_SI"] ?? "";

/** Returns the messages after a request to stop an instruction: it was stopped, or the request awaits approval. */
export function stopped({ frequency }: Instruction): OutcomeText {
  const which = frequency ? "all" : "one";
  const text = upcoming.stopped[which];
  return { AUTO_AUTH: text, FINAL_LEVEL_APPROVED: text, INITIATED: upcoming.goesOn[which] };
}

/** Returns who is paid: the payee's nickname, else the account number, else the account's name. */
export const payeeOf = ({
  payeeNickName,
  payeeAccountName,
  creditAccountId,
}: Pick<Partial<Instruction>, "payeeNickName" | "payeeAccountName" | "creditAccountId">): string =>
  payeeNickName ?? creditAccountId?.displayValue ?? payeeAccountName ?? "";
