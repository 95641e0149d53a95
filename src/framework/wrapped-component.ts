import { MissingComponent } from "@/framework/component";
import { findComponent, layerOf } from "@/framework/registry";
import type { ComponentParams, ScreenName, Wrapper } from "@/framework/screen";
import { translate } from "@/resources/bundle";

/**
 * Shows an existing component under the name of the file that exports this. The component receives the parameters with which it's opened;
 * they take precedence over those given here.
 */
export const wrappedComponent =
  <Params>(name: ScreenName, family: string, given: object = {}): Wrapper<Params> =>
  async () => {
    const entry = findComponent(name, family);
    const load = entry && layerOf(entry);
    if (!load) throw new MissingComponent(name);
    await translate(entry.family);
    const { default: screen } = await load();
    return {
      ...screen,
      create: ({ params, ...rest }: ComponentParams<never, never>) =>
        screen.create({ ...rest, params: { ...given, ...(params as object) } as never }),
    };
  };
