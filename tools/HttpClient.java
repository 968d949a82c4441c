package com.quorvel.smart;

import static java.util.concurrent.TimeUnit.SECONDS;

import com.facebook.react.modules.network.OkHttpClientProvider;
import com.facebook.react.modules.websocket.WebSocketModule;
import java.io.IOException;
import okhttp3.Dispatcher;
import okhttp3.MediaType;
import okhttp3.OkHttpClient;
import okhttp3.Request;
import okhttp3.RequestBody;
import okio.BufferedSink;

/**
 * Sends all requests of the app on Android. Has no cache on the disk, where answers would outlive the session.
 */
final class HttpClient {
  static void setUp() {
    OkHttpClientProvider.setOkHttpClientFactory(HttpClient::create);
    // The push channel has its own heartbeat, which rests in the background.
    WebSocketModule.setCustomClientBuilder(client -> client.pingInterval(0, SECONDS));
  }

  private static OkHttpClient create() {
    // By default only five requests run at once, and Home begins with a dozen.
    Dispatcher dispatcher = new Dispatcher();
    dispatcher.setMaxRequestsPerHost(32);
    return OkHttpClientProvider.createClientBuilder()
        .dispatcher(dispatcher)
        // Leaves time to try the service's next address.
        .connectTimeout(8, SECONDS)
        // Otherwise all requests would wait for minutes on a connection that has died without a sign.
        .pingInterval(10, SECONDS)
        .addInterceptor(chain -> chain.proceed(sendOnce(chain.request())))
        .build();
  }

  /** Otherwise a change whose connection ends before the answer comes would be sent, and made, twice. */
  private static Request sendOnce(Request request) {
    String method = request.method();
    if (method.equals("GET") || method.equals("HEAD")) return request;
    RequestBody body = request.body() == null ? RequestBody.create(new byte[0]) : request.body();
    return request.newBuilder().method(method, new OneShotBody(body)).build();
  }

  private static final class OneShotBody extends RequestBody {
    private final RequestBody body;

    OneShotBody(RequestBody body) {
      this.body = body;
    }

    @Override
    public boolean isOneShot() {
      return true;
    }

    @Override
    public MediaType contentType() {
      return body.contentType();
    }

    @Override
    public long contentLength() throws IOException {
      return body.contentLength();
    }

    @Override
    public void writeTo(BufferedSink sink) throws IOException {
      body.writeTo(sink);
    }
  }
}
