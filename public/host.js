/**
 * What the page's own script expects of the page that holds the game. A portal that frames the game in a page of its own
 * writes these three itself.
 */
window.__cdn_root = './';
window.__isFull = /[?&]full(=[^&]|&|$)/.test(location.search);

/** Fetches all scripts at once and runs them one after another. */
window.loadScript = (list, done) => {
  for (const href of list)
    document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
  const next = (i) => {
    if (i === list.length) {
      done();
      return;
    }
    const script = Object.assign(document.createElement('script'), { type: 'module', src: list[i] });
    script.onload = () => next(i + 1);
    script.onerror = () => {
      console.error(`The game cannot be loaded: ${list[i]}`);
      document.getElementById('retry').hidden = false;
    };
    document.head.append(script);
  };
  next(0);
};

document.getElementById('retry').onclick = () => location.reload();
