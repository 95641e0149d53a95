import type { OutcomeText } from "@/framework/elements/api/confirm-screen/confirmation";
import type { Instruction } from "@/records/payments";
import { nls } from "./transfer-types.texts";
import { nls as upcoming } from "./upcoming.texts";

interface Kind extends Pick<Instruction, "transactionType"> {
  frequency?: string;
}

/** Bills are paid by forms of their own. */
export const isBill = ({ transactionType }: Kind): boolean => transactionType === "BILLPAYMENT";

/** The code by which an instruction's kind is known: repeated or once, at another bank with its region. */
function codeOf(instruction: Kind): string {
  const { transactionType, frequency } = instruction;
  if (isBill(instruction)) return transactionType;
  const kind = transactionType === "DOMESTICFT" ? "INDIADOMESTICFT" : transactionType;
  return `${kind}${frequency ? "_SI" : "_PAYLATER"}`;
}

export const kindOf = (instruction: Kind): string => nls[codeOf(instruction) as "SELFFT_SI"] ?? "";
export const kindInTable = (instruction: Kind): string => nls.table[codeOf(instruction) as "SELFFT_SI"] ?? "";

/** What its user or approver reads once it pays no more, or is to. */
export function stopped({ frequency }: Instruction): OutcomeText {
  const which = frequency ? "all" : "one";
  const text = upcoming.stopped[which];
  return { AUTO_AUTH: text, FINAL_LEVEL_APPROVED: text, INITIATED: upcoming.goesOn[which] };
}

/** Whom it pays: a beneficiary, or an own account by its number. */
export const payeeOf = ({
  payeeNickName,
  payeeAccountName,
  creditAccountId,
}: Pick<Partial<Instruction>, "payeeNickName" | "payeeAccountName" | "creditAccountId">): string =>
  payeeNickName ?? creditAccountId?.displayValue ?? payeeAccountName ?? "";
