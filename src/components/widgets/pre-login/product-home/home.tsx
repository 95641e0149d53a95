import type { ReactNode } from "react";
import { Component } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";
import { InOrder } from "@/framework/in-order";
import { findComponent } from "@/framework/registry";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "./texts";

/** Sets the title of the dashboard that contains the home, as nothing else there does. */
export function nameHome(dashboard: DashboardContext): void {
  dashboard.headerName = nls.homePageTitle;
}

/** The bank's public home page. `notices` are the bank's announcements. */
export const publicHome = (notices?: ReactNode) =>
  screen(
    ({ dashboard }: ComponentParams) => ({ opened: () => nameHome(dashboard) }),
    () => (
      <InOrder>
        <Component name="page-banner" family="widgets/pre-login" />
        <Component name="mobile-landing" family="home" />
        <Component name="bank-products" family="home" />
        <Component name="tools-and-calculators" family="home" />
        {notices}
        <Component name="branch-details" family="location" />
        <Component name="loan-showcase" family="home" />
        {findComponent("goal-category-select") && <Component name="goals" family="home" />}
        <Component name="company-links" family="home" />
      </InOrder>
    ),
  );
