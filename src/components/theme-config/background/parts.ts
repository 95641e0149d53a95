import type { BrandStyles } from "@/records/brands";

type BackgroundKind = "solid" | "gradient" | "transparent";

const gradient = /^linear-gradient\(to ([a-z ]+), (rgba?\([^)]*\)), (rgba?\([^)]*\))\)$/;
const white = "rgb(255, 255, 255)";

/** What a background is made of. It is kept as one text, as style sheets write it. */
export const backgroundParts = (variables: BrandStyles, name: string) => ({
  get kind(): BackgroundKind | "" {
    const value = variables[name];
    if (!value) return "";
    if (value === "transparent") return value;
    return gradient.test(String(value)) ? "gradient" : "solid";
  },
  set kind(kind: BackgroundKind | "") {
    if (kind === "gradient") this.direction = "right";
    else variables[name] = kind === "solid" ? this.start : kind;
  },
  /** A gradient's first colour, or the only one. */
  get start(): string {
    const text = String(variables[name] || white);
    return gradient.exec(text)?.[2] ?? (text === "transparent" ? white : text);
  },
  set start(colour: string | null) {
    if (this.kind === "gradient" && colour) this.write(this.direction, colour, this.end);
    else variables[name] = colour;
  },
  get end(): string {
    return gradient.exec(String(variables[name]))?.[3] ?? this.start;
  },
  set end(colour: string | null) {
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
