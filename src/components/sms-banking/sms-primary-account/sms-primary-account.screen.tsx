import { Radio } from "@mantine/core";
import { joinTexts } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { maskedNumberOf } from "@/records/namesakes";
import { nls } from "./texts";
import { smsPrimaryAccount } from "./view-model";

const { headers } = nls;

export default screen(
  smsPrimaryAccount,
  (vm) => (
    <Loaded reading={vm.preference}>
      {() => (
        <FormPage heading={nls.header} onSubmit={vm.submit}>
          <section aria-label={nls.header}>
            <Table
              label={nls.tableName}
              rows={vm.items}
              unsorted
              columns={[
                {
                  key: "accountId",
                  label: headers.select,
                  chooses: true,
                  value: ({ id: { value: accountId } }) => (
                    <Radio
                      id={`primary-${accountId}`}
                      name="primary-account"
                      checked={vm.selectedAccount === accountId}
                      onChange={() => {
                        vm.selectedAccount = accountId;
                      }}
                    />
                  ),
                },
                {
                  key: "accountTypeAndNumber",
                  label: headers.accountTypeAndNumber,
                  rowHeader: true,
                  value: ({ id, ddaAccountType }) => (
                    <label htmlFor={`primary-${id.value}`}>{joinTexts([maskedNumberOf(id), ddaAccountType], "-")}</label>
                  ),
                },
                { key: "partyName", label: headers.partyName },
                { key: "nickName", label: headers.nickName, value: ({ accountNickname }) => accountNickname || "-" },
              ]}
            />
          </section>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.primaryAccountNumber },
);
