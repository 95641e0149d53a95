import { Group, Text } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import { nls as generic } from "@/resources/nls/generic";
import { accountColumns } from "../account-columns";
import { fetchDematAccounts } from "../model";
import { nls } from "./texts";

const others = {
  "demat-account-status": nls.dematAccountStatus,
  "trade-account-opening": nls.applyForTrade,
  "trade-account-status": nls.tradeAccountStatus,
} as const;

/** Links to the page where customers open a demat account, unless they already have one. */
export default screen(
  () => viewModel({ accounts: reading(fetchDematAccounts), account: null as Account | null }),
  (vm) => (
    <>
      <Loaded reading={vm.accounts}>
        {(held) =>
          held.length ? (
            <>
              <Table label={nls.cardHeading} rows={held} columns={accountColumns} />
              <Text mt="md">{nls.note}</Text>
            </>
          ) : (
            <>
              <FormSection>
                <AccountInput label={nls.selectAccount} required {...field(vm, "account")} />
              </FormSection>
              <HandOver
                label={nls.applyForDemat}
                property="DEMAT_OPEN_URL"
                disabled={!vm.account}
                texts={{
                  heading: nls.cardHeading,
                  question: `${nls.popupMsg1}. ${nls.popupMsg2}. ${nls.popupMsg3}.`,
                  confirm: nls.okay,
                  cancel: generic.common.cancel,
                }}
              />
            </>
          )
        }
      </Loaded>
      <Group mt="lg">
        {(Object.keys(others) as (keyof typeof others)[]).map((name) => (
          <ScreenButton key={name} variant="default" to={name}>
            {others[name]}
          </ScreenButton>
        ))}
      </Group>
    </>
  ),
  { heading: nls.cardHeading, reads: "accounts" },
);
