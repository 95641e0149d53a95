import { observer } from "mobx-react-lite";
import type { ComponentType, ReactNode } from "react";
import type { DashboardContext } from "@/framework/dashboard-context";

/** What a view model receives. `params` is the record given to `loadComponent`, or an embedded component's own parameters. */
export interface ComponentParams<Params = object, Opener = unknown> {
  params: Params;
  /** The opener's view model, where it handed itself on. Its members are used through it, never copied. */
  rootModel: Opener;
  /** After Back: the parameters of the screen loaded most recently. */
  previousState?: unknown;
  dashboard: DashboardContext;
}

/** The steps of a view model that the framework runs. */
export interface Showing {
  /** At each showing, also when the user comes back. */
  opened?(): void;
  /** At the end of each showing. */
  closed?(): void;
}

export interface Screen<ViewModel extends object = object> {
  create(params: ComponentParams<never, never>): ViewModel;
  /** False when the view model belongs to the opener, whose showings aren't this screen's. */
  own: boolean;
  Template: ComponentType<{ vm: ViewModel; dashboard: DashboardContext }>;
}

type Template<ViewModel> = (vm: ViewModel, dashboard: DashboardContext) => ReactNode;

/** A component that can be opened by name: its view model, made once a history entry, and the template that shows it. */
export function screen<Params, Opener, ViewModel extends object>(
  viewModel: (params: ComponentParams<Params, Opener>) => ViewModel,
  template: Template<ViewModel>,
): Screen<ViewModel> {
  return { create: viewModel as Screen<ViewModel>["create"], own: true, Template: templateOf(template) };
}

/** A further screen of a flow (its review, a step): it shows the view model of the screen that opened it. */
export function screenOf<ViewModel extends object>(template: Template<ViewModel>): Screen<ViewModel> {
  return {
    create: ({ rootModel }) => rootModel as ViewModel,
    own: false,
    Template: templateOf(template),
  };
}

const templateOf = <ViewModel,>(template: Template<ViewModel>) =>
  observer(({ vm, dashboard }: { vm: ViewModel; dashboard: DashboardContext }) => template(vm, dashboard));
