import { i18n } from '#framework/i18n';

/** Tells the player that the game's files have not come. It is drawn by the page, since nothing else may be there. */
export function offerRestart(): void {
  const message = document.createElement('button');
  message.textContent = `${i18n.NET_TIMEOUT_TITLE}\n${i18n.NET_TIMEOUT_DESC} ↻`;
  Object.assign(message.style, {
    position: 'fixed',
    left: '50%',
    top: '45%',
    transform: 'translate(-50%, -50%)',
    padding: '1em 1.5em',
    border: '2px solid #e0b35e',
    borderRadius: '4px',
    background: '#141e38',
    color: '#f8eacb',
    font: '18px / 1.8 sans-serif',
    whiteSpace: 'pre',
  });
  message.onclick = () => location.reload();
  document.body.append(message);
}
