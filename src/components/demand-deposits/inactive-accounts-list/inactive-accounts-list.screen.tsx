/*
 * Shows the closed accounts as cards, with a button that hides the details again. The model holds
 * the reading, and `Loaded` passes its accounts to the grid or gets a text for an empty list.
 */
import { Button } from "@mantine/core";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardGrid } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/demand-deposit-list";
import { nls as table } from "@/resources/nls/table";
import { inactiveAccountsList } from "./view-model";

const { cardDetails: labels } = nls;

/**
 * `reads` names the model's reading as a string, so both have to be renamed together. A module
 * other than “ISL”, or none, is labelled conventional; the joint trait is `false` unless the
 * pattern is “JOINT”.
 */
export default screen(
  inactiveAccountsList,
  ({ inactiveAccountList }, dashboard) => (
    <>
      <Loaded reading={inactiveAccountList} empty={table.empty}>
        {(accounts) => (
          <CardGrid>
            {accounts.map((account) => (
              <AccountCard
                key={account.id.value}
                account={account}
                balance={labels.netBalance}
                traits={[
                  account.module === "ISL" ? labels.islamic : labels.conventional,
                  account.holdingPattern === "JOINT" && labels.jointAccount,
                ]}
              />
            ))}
          </CardGrid>
        )}
      </Loaded>
      <Button variant="default" mt="lg" onClick={dashboard.hideDetails}>
        {nls.back}
      </Button>
    </>
  ),
  { heading: nls.closeAccountList, reads: "inactiveAccountList" },
);
