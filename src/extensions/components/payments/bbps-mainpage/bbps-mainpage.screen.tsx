import { Group } from "@mantine/core";
import { HandOver } from "@/framework/elements/api/links/hand-over";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../bbps-mainpage.texts";

/** Each page with the configuration value that holds its address and the question before it. */
const pages = [
  { property: "REDIRECTION_BBPS", label: nls.clickHereBBPS, question: nls.popupMessage },
  { property: "REDIRECTION_BILLDESK", label: nls.clickHereBillDesk, question: nls.popupMessageBillDesk },
  { property: "ONLINE_TAX_URL", label: nls.clickHereTaxPay, question: nls.popupMessageTaxPay },
  { property: "DIRECT_TAX_URL", label: nls.clickHereTaxChallan, question: nls.popupMessageTaxChallan },
];

const mainPage = ({ dashboard }: ComponentParams) => ({
  opened() {
    dashboard.headerName = nls.bbpsHeader;
  },
});

/** Leads to the outside pages on which bills and taxes are paid. */
export default screen(mainPage, () => (
  <Group>
    {pages.map(({ property, label, question }) => (
      <HandOver
        key={property}
        label={label}
        property={property}
        texts={{ heading: nls.bbpsHeader, question, confirm: nls.ok, cancel: nls.cancel }}
      />
    ))}
  </Group>
));
