/*
 * Reads one lien by the account and deposit numbers in the screen's parameters, and lists its
 * details above a print button. The reading `lien` calls `fetchTdLienDetails`, and `Loaded` hands
 * the result to the rows. A last `map` over the rows puts a dash where a value is missing.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { maturityInstructions } from "@/components/term-deposits/maturity";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { Rows } from "@/framework/elements/api/display/rows";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { nls } from "../lien-inquiry.texts";

/**
 * Every field is optional, as the rows are drawn even if the answer holds no lien. The dash
 * replaces only null and undefined, so an empty string stays as it is.
 */
interface Lien {
  lienNum?: string;
  depositNum?: string;
  amount?: Amount;
  originalDepositNum?: string;
  renewalNum?: string;
  instrumentAccNum?: string;
  principalAmount?: Amount;
  lienInterestAmount?: Amount;
  tdLienType?: string;
  propagateLien?: string;
  startDate?: string;
  expiryDate?: string;
  /**
   * This is the one field whose row is given options, those of `maturityInstructions()`. The
   * others are passed on as they come.
   */
  maturityInstruction?: string;
  reason?: string;
}

/**
 * The list of liens passes these two when a row is opened. `accountNumber` is the plain `value` of
 * the account's identifier, not the identifier itself.
 */
interface Params {
  accountNumber: string;
  tdDeptNum: string;
}

/**
 * The placeholders in the URL are named like the keys of the second argument, so rename them
 * together.
 */
const fetchTdLienDetails = ({ accountNumber, tdDeptNum }: Params): Promise<Lien> =>
  baseService.fetch({ url: "lien/details/{accountNumber}/{tdDeptNum}", version: "cz/v1", optional: true }, { accountNumber, tdDeptNum });

/**
 * The list of liens takes its labels from the same group, so changing a text there can affect both
 * screens.
 */
const texts = nls.lienInquiry;

/** Shows the details of a lien on a deposit. */
export default screen(
  ({ params }: ComponentParams<Params>) =>
    viewModel({
      lien: reading(() => fetchTdLienDetails(params)),
    }),
  (vm) => (
    <Loaded reading={vm.lien}>
      {(lien) => (
        <>
          <PageSection>
            <Rows
              rows={[
                { label: texts.lienNumber, value: lien.lienNum },
                { label: texts.depositNumber, value: lien.depositNum },
                { label: texts.amount, value: lien.amount },
                { label: texts.originalDepositNumber, value: lien.originalDepositNum },
                { label: texts.renewalNumber, value: lien.renewalNum },
                { label: texts.instrumentAccountNumber, value: lien.instrumentAccNum },
                { label: texts.principalAmount, value: lien.principalAmount },
                { label: texts.lienInterestAmount, value: lien.lienInterestAmount },
                { label: texts.tdLienType, value: lien.tdLienType },
                { label: texts.propagateLien, value: lien.propagateLien },
                { label: texts.startDate, value: lien.startDate },
                { label: texts.expiryDate, value: lien.expiryDate },
                { label: texts.maturityInstruction, value: lien.maturityInstruction, options: maturityInstructions() },
                { label: texts.reason, value: lien.reason },
              ].map((row) => ({ ...row, value: row.value ?? "-" }))} // the lien may have been removed in the meantime
            />
          </PageSection>
          <Group>
            <PrintButton>{texts.print}</PrintButton>
          </Group>
        </>
      )}
    </Loaded>
  ),
  { heading: texts.headingDetails, reads: "lien" },
);
