import { observer } from "mobx-react-lite";
import type { FunctionComponent, ReactNode } from "react";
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

/** A component that can be opened by name. What its view model is, only its own template knows. */
export interface Screen {
  create(params: ComponentParams<never, never>): object;
  /** False when the view model belongs to the opener, whose showings aren't this screen's. */
  own: boolean;
  Template: FunctionComponent<{ vm: never; dashboard: DashboardContext }>;
  /** What a link may hand over, where it may open the screen at all. */
  fromAddress?: Record<string, RegExp>;
}

type Template<ViewModel> = (vm: ViewModel, dashboard: DashboardContext) => ReactNode;

/** Joins a view model, made once a history entry, with the template that shows it. */
export function screen<Params, Opener, ViewModel extends object>(
  viewModel: (params: ComponentParams<Params, Opener>) => ViewModel,
  template: Template<ViewModel>,
): Screen {
  return { create: viewModel as Screen["create"], own: true, Template: templateOf(template) };
}

/** A further screen of a flow (its review, a step): it shows the view model of the screen that opened it. */
export function screenOf<ViewModel extends object>(template: Template<ViewModel>): Screen {
  return { create: ({ rootModel }) => rootModel, own: false, Template: templateOf(template) };
}

/**
 * Lets a link open a screen, with these parameters and no others; a pattern fits the whole value. Anybody can write a link: it must
 * neither start anything by itself nor say where something is sent.
 */
export const fromAddress = (parameters: Record<string, RegExp>, opened: Screen): Screen => ({ ...opened, fromAddress: parameters });

const templateOf = <ViewModel,>(template: Template<ViewModel>) =>
  observer(({ vm, dashboard }: { vm: ViewModel; dashboard: DashboardContext }) => template(vm, dashboard)) as Screen["Template"];
