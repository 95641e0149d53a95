/*
 * Shows what a customer's deposits are expected to earn and the tax on it. A single reading
 * supplies the customer's data, the total and the table, so the total is always computed from the
 * same rows that are listed. The download doesn't use that reading: it asks the same service for a
 * PDF.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { localCurrency, sumOf } from "@/base-models/money";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const version = "cz/v1";

/**
 * One row of the table. Several figures may arrive as text, so they must be converted before any
 * arithmetic.
 */
interface Income {
  accountNumber: Identifier;
  depositNumber: Identifier;
  depositAmount: Amount;
  /** In rupees, whatever the deposit's currency. */
  projectedIncome?: number | string;
  taxCode: string;
  /**
   * The rate and the exemption limit are shown as they arrive, without conversion or currency.
   */
  taxRate: number | string;
  exemptionLimit: number | string;
  /**
   * Brings its own currency, unlike the projected income, which gets the local one from `money`.
   */
  taxAmount: Amount;
  taxStatus: string;
}

/**
 * If the list of incomes is missing, the screen treats it as empty and still shows the names of
 * the bank and the customer.
 */
interface Projection {
  bankName: string;
  custFullName: string;
  projectedIncomeDetails?: Income[];
}

const fetchProjection = (): Promise<Projection> => baseService.fetch({ url: "customerProjection/display", version });

/** The document is only available in English. */
const download = () => baseService.downloadFile({ url: "customerProjection/display?media=application/pdf&locale=en", version });

/**
 * Accepts numbers and numeric text: "1250.50" becomes 1250.5 in the local currency. Text that
 * isn't a number becomes NaN, and an empty one 0.
 */
const money = (amount: number | string): Amount => ({ amount: Number(amount), currency: localCurrency() });

/** Shows the projected income from each deposit, and the tax on it. */
export default screen(
  () =>
    viewModel({
      projection: reading(fetchProjection),
    }),
  ({ projection }) => (
    <Loaded reading={projection}>
      {({ bankName, custFullName, projectedIncomeDetails: incomes = [] }) => (
        <>
          <PageSection>
            <Rows
              rows={[
                { label: nls.bankName, value: bankName },
                { label: nls.customerName, value: custFullName },
                {
                  label: nls.total,
                  value: money(
                    sumOf(
                      incomes.map(({ projectedIncome = Number.NaN }) => Number(projectedIncome)),
                      localCurrency(),
                    ),
                  ),
                },
              ]}
            />
          </PageSection>
          <Table
            label={nls.heading}
            rows={incomes}
            columns={[
              { key: "accountNumber", label: nls.account },
              { key: "depositNumber", label: nls.deposit },
              { key: "depositAmount", label: nls.depositAmount },
              {
                key: "income",
                label: nls.projected,
                // A deposit without a projection gets no amount here, and enters the total above
                // as NaN rather than as 0. A projection of 0 is still shown as an amount, as only
                // undefined is tested.
                value: ({ projectedIncome }) => (projectedIncome === undefined ? undefined : money(projectedIncome)),
              },
              { key: "taxCode", label: nls.taxCode },
              { key: "taxRate", label: nls.taxRate },
              { key: "exemptionLimit", label: nls.exemption },
              { key: "taxAmount", label: nls.taxAmount },
              { key: "taxStatus", label: nls.taxStatus },
            ]}
          />
          <Group>
            <CallButton onClick={download}>{nls.download}</CallButton>
          </Group>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.heading, reads: "projection" },
);
