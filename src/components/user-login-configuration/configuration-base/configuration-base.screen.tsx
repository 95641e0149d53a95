/*
 * Shows the steps of the first login one at a time below a common header. Once the steps are read,
 * the first one's screen gets the view model as its root model, through which it can move on to
 * the next. When no step is left, a closing section leads out of the login.
 */
import { Button } from "@mantine/core";
import { Component, NamedComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "@/resources/nls/user-login-configuration";
import { configurationBase } from "./view-model";

/**
 * The key changes with the screen's name, so React mounts each step's screen afresh instead of
 * carrying state over.
 */
export default screen(configurationBase, (vm) => (
  <>
    <Component name="user-login-configuration-header" family="user-login-configuration" rootModel={vm} />
    <Loaded reading={vm.steps}>
      {() =>
        vm.screen ? (
          <NamedComponent key={vm.screen} name={vm.screen} rootModel={vm} />
        ) : (
          <PageSection heading={nls.fieldname.line2}>
            <p>{nls.fieldname.line3}</p>
            <Button onClick={vm.finish}>{confirmTexts.confirm.actions.goToDashboard}</Button>
          </PageSection>
        )
      }
    </Loaded>
  </>
));
