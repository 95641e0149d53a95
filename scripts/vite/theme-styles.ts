import type { Plugin } from "vite";

/** Colours that the library brings along and no element of ours has, or not in these shades, or not by their use. */
const unused =
  /^--mantine-color-((pink|indigo|lime)-|(cyan|teal)-[0-8]|grape-[0-35-8]|violet-[0-79]|(dark|grape|cyan|teal|violet)-[a-z]|blue-(?!(light(-color)?|filled)$)[a-z]|\w+-outline)/;

/** Says of all colours no more than the names of their style variables. */
const named = (colours: string[]) => `
  const shadesOf = (name) => [name, Array.from({ length: 10 }, (_, shade) => \`var(--mantine-color-\${name}-\${shade})\`)];
  export const look = {
    white: "var(--mantine-color-white)",
    black: "var(--mantine-color-black)",
    colors: Object.fromEntries("${colours.join(" ")}".split(" ").map(shadesOf)),
  };
  export const styleVariables = undefined;`;

/**
 * Writes the theme's style variables into the built style sheet, in place of the library's own. It would work them out in each page anew and write
 * them beside its own. For a brand's preview they stand a second time, since what follows from its values is worked out where it is declared. What
 * they are made of stays out of the page's scripts.
 */
export const themeStyles = (): Plugin => ({
  name: "theme-styles",
  apply: "build",
  enforce: "pre",
  transform: {
    filter: {
      id: /@mantine\/.*\/(MantineCssVariables\.mjs|default-colors\.mjs|default-css-variables\.layer\.css)$|\/framework\/look\.ts$/,
    },
    async handler(_, id) {
      if (id.endsWith("MantineCssVariables.mjs")) return { code: "export const MantineCssVariables = () => null;", map: null };
      if (id.endsWith("default-colors.mjs")) return { code: "export const DEFAULT_COLORS = {};", map: null };
      const { defaultCssVariablesResolver, DEFAULT_THEME, mergeMantineTheme } = await import("@mantine/core");
      const { styleVariables } = await import("../../src/framework/look.ts");
      const { theme } = await import("../../src/framework/theme.ts");
      const whole = mergeMantineTheme(DEFAULT_THEME, theme);
      if (id.endsWith("look.ts")) return { code: named(Object.keys(whole.colors)), map: null };
      const [common, own] = [defaultCssVariablesResolver(whole), styleVariables(whole)];
      const declared = (variables: Record<string, string>) =>
        Object.entries(variables)
          .filter(([name]) => !unused.test(name))
          .map(([name, value]) => `${name}: ${value};`)
          .join("");
      const rules = `:root, .branded { ${declared({ ...common.variables, ...common.light, ...own.variables, ...own.light })} }`;
      return { code: `@layer mantine { ${rules} }`, map: null };
    },
  },
});
