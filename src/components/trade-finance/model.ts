import { withLabel } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import type { Value } from "@/framework/elements/api/display/value";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { verifyCode } from "@/framework/elements/api/places/banks";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Bank } from "@/records/banks";
import type { TradeAddress } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

export const linesOf = (address: TradeAddress | null | undefined) =>
  addressLines((address ?? {}) as Partial<Parameters<typeof addressLines>[0]>);

/** A bank by its code, with its name where that is known. */
export const bankLines = (code: string | null | undefined, bank: Bank | undefined): Value =>
  code ? [code, bank?.name, ...(bank ? addressLines(bank.branchAddress) : [])] : "";

/** Where a SWIFT code is kept, and the bank that it stands for. */
export interface BankPlaces {
  code: BindingProps<string>;
  bank: BindingProps<Bank | null>;
}

/** Whether the bank knows each SWIFT code that was entered. If not, the user is told which one it doesn't, and enters it anew. */
export async function verifyBanks(places: readonly BankPlaces[]): Promise<boolean> {
  for (const { code, bank } of places) {
    try {
      const wrong = await verifyCode({ network: "SWIFT" }, code, bank, errors.instructionDetails.invalidSwiftId);
      if (!wrong) continue;
      showMessages(null, [withLabel(wrong, fieldValue(code))]);
      code.onChange("");
    } catch (error) {
      if (!(error instanceof FailedCall)) throw error;
      showMessages(error);
    }
    return false;
  }
  return true;
}
