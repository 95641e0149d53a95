/*
 * Links to help topics and calculators, and adapts to where it is shown. On the dashboard the
 * section gets a heading and nothing follows it; elsewhere the section has no heading, and the
 * calculators component is rendered below it.
 */
import { IconCoins, IconHomeDollar, IconKeyboard, IconShieldCheck, IconVideo } from "@tabler/icons-react";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Services } from "@/framework/elements/api/links/services";
import { fromAddress, screen } from "@/framework/screen";
import { nls } from "./texts";

/**
 * The three `info` entries name the same target, and `help` tells them apart.
 */
const toolsData = [
  { name: "info", params: { help: "virtual-keyboard" }, label: nls.virtualKeyboardHelp, Icon: IconKeyboard },
  { name: "info", params: { help: "security-tips" }, label: nls.secTips, Icon: IconShieldCheck },
  { name: "info", params: { help: "customer-videos" }, label: nls.eduVideos, Icon: IconVideo },
  { name: "loan-calculator", label: nls.customLoan, Icon: IconHomeDollar },
  { name: "td-calculator", label: nls.customTermDeposit, Icon: IconCoins },
];

/**
 * There is no state to keep, so the model is empty and the render function ignores it.
 */
const tools = () => ({});

/** Advice and calculators for everybody. */
export default fromAddress(
  {},
  screen(
    tools,
    (_, dashboard) => (
      <>
        <PageSection heading={dashboard.isDashboard ? nls.toolHeading : undefined}>
          <Services label={nls.toolHeading} services={toolsData} />
        </PageSection>
        {!dashboard.isDashboard && <Component name="calculators" family="home" />}
      </>
    ),
    { heading: () => nls.toolHeading },
  ),
  true,
);
