import { Radio } from "@mantine/core";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { smsPrimaryAccount } from "./view-model";

const { headers } = nls;

export default screen(smsPrimaryAccount, (vm) => (
  <Loaded reading={vm.preference}>
    {() => (
      <FormPage heading={nls.header} onSubmit={vm.submit}>
        <section aria-label={nls.header}>
          <Table
            label={nls.tableName}
            rows={vm.items}
            columns={[
              {
                key: "accountTypeAndNumber",
                label: headers.accountTypeAndNumber,
                value: ({ accountId, accountTypeAndNumber }) => (
                  <Radio
                    name="primary-account"
                    label={accountTypeAndNumber}
                    checked={vm.selectedAccount === accountId}
                    onChange={() => {
                      vm.selectedAccount = accountId;
                    }}
                  />
                ),
              },
              { key: "partyName", label: headers.partyName },
              { key: "nickName", label: headers.nickName },
            ]}
          />
        </section>
      </FormPage>
    )}
  </Loaded>
));
