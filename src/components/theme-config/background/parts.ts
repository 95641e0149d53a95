/*
 * Splits a CSS background into its kind, colours and direction, and puts a changed part back into
 * the text. Nothing is cached: the getters parse the stored text every time, and the setters read
 * the other parts from it before they replace it.
 */
import type { BrandStyles } from "@/records/brands";

type BackgroundKind = "solid" | "gradient" | "transparent";

/**
 * Only this exact form with rgb or rgba colours counts as a gradient. Any other text that isn't
 * empty or "transparent" is taken as solid.
 */
const gradient = /^linear-gradient\(to ([a-z ]+), (rgba?\([^)]*\)), (rgba?\([^)]*\))\)$/;
const white = "rgb(255, 255, 255)";

/** Gives access to the parts of a background, which is stored as one text in CSS syntax. */
export const backgroundParts = (variables: BrandStyles, name: string) => ({
  get kind(): BackgroundKind | "" {
    const value = variables[name];
    if (!value) return "";
    if (value === "transparent") return value;
    return gradient.test(String(value)) ? "gradient" : "solid";
  },
  set kind(kind: BackgroundKind | "") {
    // From transparent, both colours start as white, running to the right.
    if (kind === "gradient") this.write("right", this.start, this.end);
    else variables[name] = kind === "solid" ? this.start : kind;
  },
  /** The first colour of a gradient, or the only colour. */
  get start(): string {
    const text = String(variables[name] || white);
    return gradient.exec(text)?.[2] ?? (text === "transparent" ? white : text);
  },
  set start(colour: string | null) {
    // Clearing the first colour of a gradient clears the whole background.
    if (this.kind === "gradient" && colour) this.write(this.direction, colour, this.end);
    else variables[name] = colour;
  },
  get end(): string {
    return gradient.exec(String(variables[name]))?.[3] ?? this.start;
  },
  set end(colour: string | null) {
    // A cleared second colour becomes the same as the first, so the text stays a gradient.
    this.write(this.direction, this.start, colour ?? this.start);
  },
  get direction(): string {
    return gradient.exec(String(variables[name]))?.[1] ?? "right";
  },
  set direction(direction: string) {
    this.write(direction, this.start, this.end);
  },
  write(direction: string, start: string, end: string) {
    variables[name] = `linear-gradient(to ${direction}, ${start}, ${end})`;
  },
});
