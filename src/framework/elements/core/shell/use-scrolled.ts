import { useEffect, useState } from "react";

/** True if the page is scrolled by at least this many pixels. */
export function useScrolled(from: number): boolean {
  const [isScrolled, setScrolled] = useState(false);
  useEffect(() => {
    const scrolled = () => setScrolled(window.scrollY >= from);
    scrolled();
    window.addEventListener("scroll", scrolled, { passive: true });
    return () => window.removeEventListener("scroll", scrolled);
  }, [from]);
  return isScrolled;
}
