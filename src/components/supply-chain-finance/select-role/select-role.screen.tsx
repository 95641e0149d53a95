/*
 * Opens the program search in the role that the user picks.
 */
import { roleWindow } from "../role-window";

export default roleWindow((role, dashboard) => {
  dashboard.loadComponent("view-program-search", { role });
});
