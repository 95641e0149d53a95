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

/** Returns the lines that describe a bank: its code and, if known, its name and address. Empty without a code. */
export const bankLines = (code: string | null | undefined, bank: Bank | undefined): Value =>
  code ? [code, bank?.name, ...(bank ? addressLines(bank.branchAddress) : [])] : "";

/** The fields for a SWIFT code and for the bank to which it belongs. */
export interface BankPlaces {
  code: BindingProps<string>;
  bank: BindingProps<Bank | null>;
}

/**
 * Looks up the entered SWIFT codes. If one is unknown, clears it, shows the reason and returns false. If a lookup fails, shows the reason
 * and throws.
 */
export async function verifyBanks(places: readonly BankPlaces[]): Promise<boolean> {
  for (const { code, bank } of places) {
    try {
      const wrong = await verifyCode({ network: "SWIFT" }, code, bank, errors.instructionDetails.invalidSwiftId);
      if (!wrong) continue;
      showMessages(null, [withLabel(wrong, fieldValue(code))]);
      code.onChange("");
      return false;
    } catch (error) {
      if (error instanceof FailedCall) showMessages(error);
      throw error;
    }
  }
  return true;
}
