import type { BrandStyles } from "@/records/brands";

const lengths = ["hLength", "vLength", "bRadius", "sRadius"] as const;
export type Length = (typeof lengths)[number];

interface Names {
  shadowColor: string;
  /** The shadow's position and size. */
  shadow: string;
}

/** Gives access to the parts of a shadow. Its colour has a variable of its own, and the rest is stored as one text in CSS syntax. */
export const shadowParts = (variables: BrandStyles, { shadow, shadowColor }: Names) => ({
  lengths,
  length(part: Length): number | null {
    const found = String(variables[shadow] ?? "").match(/-?[\d.]+(?=rem)/g);
    return found ? Number(found[lengths.indexOf(part)] ?? 0) : null;
  },
  setLength(part: Length, length: number | null) {
    this.write(this.type, (other) => (other === part ? length : this.length(other)));
  },
  get type(): string {
    return String(variables[shadow] ?? "").startsWith("inset") ? "inset" : "outline";
  },
  set type(type: string) {
    this.write(type, (part) => this.length(part));
  },
  get opacity(): number | null {
    const colour = variables[shadowColor];
    return colour ? Number(/^rgba\((?:[^,]+,){3}([^)]+)\)/.exec(String(colour))?.[1] ?? 1) : null;
  },
  set opacity(opacity: number | null) {
    const rgb = String(variables[shadowColor] || "rgb(0, 0, 0)")
      .match(/\d+/g)!
      .slice(0, 3);
    variables[shadowColor] = `rgba(${[...rgb, opacity ?? 1].join(", ")})`;
  },
  write(type: string, lengthOf: (part: Length) => number | null) {
    const all = lengths.map((part) => `${lengthOf(part) ?? 0}rem`).join(" ");
    variables[shadow] = type === "inset" ? `inset ${all}` : all;
  },
});
