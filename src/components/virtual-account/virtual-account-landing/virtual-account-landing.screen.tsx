import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls } from "../virtual-account-search.texts";
import { nls as statement } from "../virtual-account-statement/texts";
import { nls as groups } from "../virtual-multi-currency-account-search.texts";
import { nls as structures } from "../virtual-structure-create.texts";
import { Ways } from "../ways";

/** Explains virtual accounts, and links to their screens. */
export default screen(
  () => ({}),
  () => (
    <PageSection heading={nls.title} caption={nls.helpInfo}>
      <Ways
        ways={[
          { title: nls.listOfAccounts, opens: "virtual-account-search" },
          { title: nls.createNewAccount, opens: "virtual-account", creates: true },
          { title: statement.title, opens: "virtual-account-statement" },
          { title: groups.virtualMultiCurrencyAccountList, opens: "virtual-multi-currency-account-search" },
          { title: structures.clickToUploadFile, opens: "file-upload" },
        ]}
      />
    </PageSection>
  ),
  { heading: nls.title },
);
