import { observer } from "mobx-react-lite";
import type { FunctionComponent, ReactNode } from "react";
import type { DashboardContext } from "@/framework/dashboard-context";

export { viewModel } from "@/base-models/view-model";

/** What a view model receives. `params` is the record given to `loadComponent`, or an embedded component's own parameters. */
export interface ComponentParams<Params = object, Opener = unknown> {
  params: Params;
  /** The opener's view model, where it handed itself on. Its members are used through it, never copied. */
  rootModel: Opener;
  /** The component's own name. */
  name: string;
  /** After Back, from `opened` on: the parameters of the screen loaded most recently. */
  previousState?: unknown;
  dashboard: DashboardContext;
}

/** The steps of a view model that the framework runs. */
export interface Lifecycle {
  /** At each showing, also when the user comes back. */
  opened?(): void;
  /** At the end of each showing. */
  closed?(): void;
}

/** A component that can be opened by name. What its view model is, only its own template knows. */
export interface Screen<Params = object, Opener = unknown> {
  create(params: ComponentParams<Params, Opener>): object;
  /** False when the view model belongs to the opener, whose showings aren't this screen's. */
  own: boolean;
  Template: FunctionComponent<{ vm: never; dashboard: DashboardContext }>;
  /** What happens at each showing before the view model's own `opened`. It ends when all is read. */
  begin?(vm: never, dashboard: DashboardContext): Promise<unknown>;
  /** Asks the bank what the screen reads in any case. A home does so while its layout is on the way: the reads share their answers. */
  prefetch?: () => Promise<unknown>;
  /** What a link may hand over, where it may open the screen at all. */
  fromAddress?: Record<string, RegExp>;
  /** Whether the address goes on naming the screen, which can be loaded anew then. */
  reloadable?: boolean;
}

/** A component that is another one under a name of its own, which is loaded each time that this one is looked up. */
export type Wrapper<Params> = () => Promise<Screen<Params>>;

/** Every component that can be opened by name, with what its layers make of it: written from the files' places. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled by src/screens.d.ts
export interface Screens {}

export type ScreenName = keyof Screens;
type Named<Name extends ScreenName> = Opened<Screens[Name]>;
type Opened<S> = S extends Wrapper<infer Params> ? Screen<Params> : S;

/** A component's own parameters. One without any takes none. */
export type ParamsOf<Name extends ScreenName> = Taken<Named<Name>>;
type Taken<S> = S extends { create(given: ComponentParams<infer Params, infer _>): object }
  ? [keyof Params] extends [never]
    ? { [none: string]: never }
    : Params
  : never;

/** The view model that a component needs from whoever opens it. */
export type OpenerOf<Name extends ScreenName> =
  Named<Name> extends { create(given: ComponentParams<infer _, infer Opener>): object } ? Opener : never;

/** Whether a record may be left out. */
export type Spare<Given> = unknown extends Given ? true : string extends keyof Given ? true : Partial<Given> extends Given ? true : false;

/** Parameters and opener, which may be left out where the component can do without. */
export type OpenArgs<Name extends ScreenName> = [ScreenName] extends [Name]
  ? [params?: object, opener?: object] // a misspelt name: the error should be about that
  : Spare<OpenerOf<Name>> extends true
    ? Spare<ParamsOf<Name>> extends true
      ? [params?: ParamsOf<Name>, opener?: object]
      : [params: ParamsOf<Name>, opener?: object]
    : [params: ParamsOf<Name>, opener: OpenerOf<Name>];

type Template<ViewModel> = (vm: ViewModel, dashboard: DashboardContext) => ReactNode;

/** The members of a view model that read without being told what. */
type Readings<ViewModel, Member = { read(): unknown }> = {
  [Name in keyof ViewModel]: ViewModel[Name] extends Member ? Name : never;
}[keyof ViewModel];

/** What most screens do at each showing. */
export interface ScreenOptions<ViewModel> extends Pick<Screen, "prefetch"> {
  /** The page's, unless the screen stands among others on a dashboard. */
  heading?: string | ((vm: ViewModel) => string | null);
  /** What is read from the bank, by the view model's members. */
  reads?: Readings<ViewModel> | readonly Readings<ViewModel>[];
  /** What is read unless it is there: on the way back it is as it was left. */
  readsOnce?: Readings<ViewModel, { readOnce(): unknown }>;
}

/** Joins a view model, made once a history entry, with the template that shows it. */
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
 * Lets a link open a screen, with these parameters and no others; a pattern fits the whole value. Anybody can write a link: it must
 * neither start anything by itself nor say where something is sent. A screen whose parameters serve only once isn't `reloadable`.
 */
export const fromAddress = <S extends Screen<never, never>>(parameters: Record<string, RegExp>, opened: S, reloadable = false): S => ({
  ...opened,
  fromAddress: parameters,
  reloadable,
});

const templateOf = <ViewModel,>(template: Template<ViewModel>) =>
  observer(({ vm, dashboard }: { vm: ViewModel; dashboard: DashboardContext }) => template(vm, dashboard)) as Screen["Template"];
