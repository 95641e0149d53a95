import { observer } from "mobx-react-lite";
import type { FunctionComponent, ReactNode } from "react";
import type { DashboardContext } from "@/framework/dashboard-context";

export { viewModel } from "@/base-models/view-model";

/** The arguments of a view model. `params` is the record given to `loadComponent`, or an embedded component's own parameters. */
export interface ComponentParams<Params = object, Opener = unknown> {
  params: Params;
  /** The opener's view model, if the opener passed it on. Use its members through it; don't copy them. */
  rootModel: Opener;
  /** The component's own name. */
  name: string;
  /** Once the user has returned to the screen: the parameters of the screen that was opened last. They are available from `opened` on. */
  previousState?: unknown;
  dashboard: DashboardContext;
}

/** The functions of a view model that the framework calls. */
export interface Lifecycle {
  /** Runs each time the screen is shown, also when the user returns to it. */
  opened?(): void;
  /** Runs each time the screen is left. */
  closed?(): void;
}

/** A component that can be opened by name. Only its own template knows the type of its view model. */
export interface Screen<Params = object, Opener = unknown> {
  create(params: ComponentParams<Params, Opener>): object;
  /** False if the view model is the opener's. Its `opened` and `closed` don't run for this screen then. */
  own: boolean;
  Template: FunctionComponent<{ vm: never; dashboard: DashboardContext }>;
  /** Runs at each showing, before the view model's own `opened`. Resolves once everything is read. */
  begin?(vm: never, dashboard: DashboardContext): Promise<unknown>;
  /**
   * Requests data that the screen always needs. A home calls this while its layout is loading. The screen's own reads then share the
   * responses.
   */
  prefetch?: () => Promise<unknown>;
  /** The parameters that a link can pass, with a pattern for each. Undefined if links can't open the screen. */
  fromAddress?: Record<string, RegExp>;
  /** True if the address keeps naming the screen after a link has opened it. The page can then be reloaded. */
  reloadable?: boolean;
}

/** A component that shows another one under its own name. The other one is loaded each time this one is looked up. */
export type Wrapper<Params> = () => Promise<Screen<Params>>;

/**
 * All components that can be opened by name, with the types of their versions in the layers. The list is generated from the paths of the
 * files.
 */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled by src/screens.d.ts
export interface Screens {}

export type ScreenName = keyof Screens;
type Named<Name extends ScreenName> = Opened<Screens[Name]>;
type Opened<S> = S extends Wrapper<infer Params> ? Screen<Params> : S;

/** A component's own parameters. If it has none, none can be passed. */
export type ParamsOf<Name extends ScreenName> = Taken<Named<Name>>;
type Taken<S> = S extends { create(given: ComponentParams<infer Params, infer _>): object }
  ? [keyof Params] extends [never]
    ? { [none: string]: never }
    : Params
  : never;

/** The view model that a component needs from its opener. */
export type OpenerOf<Name extends ScreenName> =
  Named<Name> extends { create(given: ComponentParams<infer _, infer Opener>): object } ? Opener : never;

/** True if an argument may be left out, as none of its members is required. */
export type Spare<Given> = unknown extends Given ? true : string extends keyof Given ? true : Partial<Given> extends Given ? true : false;

/**
 * The arguments after a component's name: its parameters and the opener's view model. They are optional if the component doesn't need them.
 */
export type OpenArgs<Name extends ScreenName> = [ScreenName] extends [Name]
  ? [params?: object, opener?: object] // a misspelt name: the error should be about that
  : Spare<OpenerOf<Name>> extends true
    ? Spare<ParamsOf<Name>> extends true
      ? [params?: ParamsOf<Name>, opener?: object]
      : [params: ParamsOf<Name>, opener?: object]
    : [params: ParamsOf<Name>, opener: OpenerOf<Name>];

type Template<ViewModel> = (vm: ViewModel, dashboard: DashboardContext) => ReactNode;

/** The names of a view model's readings that need no arguments. */
type Readings<ViewModel, Member = { read(): unknown }> = {
  [Name in keyof ViewModel]: ViewModel[Name] extends Member ? Name : never;
}[keyof ViewModel];

/** Options for what most screens do at each showing. */
export interface ScreenOptions<ViewModel> extends Pick<Screen, "prefetch"> {
  /** The page's heading. It isn't set if the screen is one of several on a dashboard. */
  heading?: string | ((vm: ViewModel) => string | null);
  /** The names of the view model's readings that are loaded at each showing. */
  reads?: Readings<ViewModel> | readonly Readings<ViewModel>[];
  /** The name of a reading that is loaded only if it has no value yet. When the user returns to the screen, it's as they left it. */
  readsOnce?: Readings<ViewModel, { readOnce(): unknown }>;
}

/** Creates a screen from a view model and the template that shows it. The view model is created once per history entry. */
export function screen<Params, Opener, ViewModel extends object>(
  viewModel: (params: ComponentParams<Params, Opener>) => ViewModel,
  template: Template<ViewModel>,
  { heading, reads = [], readsOnce, prefetch }: ScreenOptions<ViewModel> = {},
): Screen<Params, Opener> {
  const begin = (vm: ViewModel, dashboard: DashboardContext) => {
    if (heading !== undefined && !dashboard.isDashboard) dashboard.headerName = typeof heading === "function" ? heading(vm) : heading;
    const read = ([reads].flat() as (keyof ViewModel)[]).map((name) => (vm[name] as { read(): unknown }).read());
    return Promise.all([...read, readsOnce && (vm[readsOnce] as { readOnce(): unknown }).readOnce()]);
  };
  return { create: viewModel, own: true, Template: templateOf(template), begin, prefetch };
}

/** A further screen of a flow (its review, a step): it shows the view model of the screen that opened it. */
export function childScreen<ViewModel extends object>(template: Template<ViewModel>): Screen<object, ViewModel> {
  return { create: ({ rootModel }) => rootModel, own: false, Template: templateOf(template) };
}

/**
 * Lets links open a screen. They can pass only these parameters, and each value must match its pattern as a whole. As anyone can write a
 * link, it must neither start anything by itself nor decide where something is sent. Don't set `reloadable` if the parameters can be used
 * only once.
 */
export const fromAddress = <S extends Screen<never, never>>(parameters: Record<string, RegExp>, opened: S, reloadable = false): S => ({
  ...opened,
  fromAddress: parameters,
  reloadable,
});

const templateOf = <ViewModel,>(template: Template<ViewModel>) =>
  observer(({ vm, dashboard }: { vm: ViewModel; dashboard: DashboardContext }) => template(vm, dashboard)) as Screen["Template"];
