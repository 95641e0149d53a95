/*
 * Shows the pattern lock ready for drawing, and with a right and a wrong pattern.
 */
import { useState } from "react";
import type { Exhibits } from "../gallery/exhibits";
import { PatternLock } from "./pattern-lock";

/**
 * Keeps the finished pattern, as `PatternLock` goes back to showing `value` once a drawing ends.
 */
function Drawing() {
  const [pattern, setPattern] = useState("");
  return <PatternLock label="Pattern" value={pattern} onDraw={setPattern} />;
}

export default {
  Pattern: {
    "To be drawn": <Drawing />,
    Right: <PatternLock label="Pattern" value="14789" outcome="right" onDraw={() => {}} />,
    Wrong: <PatternLock label="Pattern" value="3258" outcome="wrong" onDraw={() => {}} />,
  },
} satisfies Exhibits;
