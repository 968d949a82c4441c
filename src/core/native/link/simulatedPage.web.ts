/** Shows the page over the app until it reports its result. */
export const showPage = (address: string): Promise<string> =>
  new Promise((done) => {
    const frame = document.createElement('iframe');
    frame.src = address;
    frame.title = 'Phone';
    Object.assign(frame.style, {
      position: 'fixed',
      inset: '0',
      zIndex: '1000',
      width: '100%',
      height: '100%',
      border: '0',
      background: 'Canvas',
    });
    const listen = ({ source, data }: MessageEvent) => {
      if (source !== frame.contentWindow) return;
      removeEventListener('message', listen);
      frame.remove();
      done(String(data));
    };
    addEventListener('message', listen);
    document.body.append(frame);
  });
