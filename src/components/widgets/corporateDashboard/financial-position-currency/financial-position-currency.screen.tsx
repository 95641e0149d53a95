/*
 * Shows the dashboard family's component of the same name, with the shared `position` model as its
 * root.
 */
import { position } from "@/components/dashboard/position";
import { Component } from "@/framework/component";
import { screen } from "@/framework/screen";

export default screen(position, (vm) => <Component name="financial-position-currency" family="dashboard" rootModel={vm} />);
